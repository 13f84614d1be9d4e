using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class InfinityExamples : WindowExamples
{
    private static readonly int[] Gathered = [1074, 1075, 1074, 1074, 1075, 1074, 1076, 1074, 1076];

    protected override IEnumerable<WindowExample> All =>
    [
        For<InfinityModelUI>(New, given: ClearBoxes),
        For<InfinityModelUI>(Owner, given: ClearBoxes),
        For<InfinityRewardUI>(New, given: ClearBoxes),
        For<InfinityRewardUI>(Midway, given: GatherBoxes, frames: 120),
        For<InfinityRewardUI>(Owner, given: GatherBoxes, then: Open, frames: 200),
        For<InfinityWinUI>(Midway, given: GatherBoxes),
        For<InfinityWinUI>(New, [Rewards(3)]),
        For<InfinityWinUI>(Owner, [Rewards(6)], static () => NewInfinityControl.I.SetNIMaxLevel(3)),
        For<InfinityWinUI>(Owner, [Rewards(4)], static () => NewInfinityControl.I.SetNIMaxLevel(10)),
        For<RuleUI>(New, [1074]),
        For<RuleUI>(New, [1075]),
        For<RuleUI>(New, [1076]),
    ];

    private static void ClearBoxes() => ChallengeControl.I.ClearBoxData();

    private static void GatherBoxes()
    {
        ClearBoxes();
        foreach (var box in Gathered)
            ChallengeControl.I.SetTempBoxData(new UserItemData(box, 1), clear: false);
    }

    private static async void Open(InfinityRewardUI window)
    {
        await Wait.RealSeconds(1.5f);
        window.Get<Button>("Btn_Open").OnSubmit();
    }

    private static List<UserTempPackage> Rewards(int count)
        => [.. STRItemDictionary.GetParamList().Take(count).Select(static (item, place) => new UserTempPackage(item.id, (place + 1) * 120))];
}
