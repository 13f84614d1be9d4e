/*
 * Lists examples of the infinity mode's main page, reward boxes and win window, and of the rules
 * for three items. The boxes are held by the shared ChallengeControl, so the examples that depend
 * on them begin with ClearBoxes or GatherBoxes.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class InfinityExamples : WindowExamples
{
    /// <summary>
    /// Nine boxes of three kinds: five of 1074, two of 1075 and two of 1076.
    /// </summary>
    private static readonly int[] GatheredBoxIds = [1074, 1075, 1074, 1074, 1075, 1074, 1076, 1074, 1076];

    protected override IEnumerable<WindowExample> All =>
    [
        For<InfinityModelUI>(Beginner, given: ClearBoxes),
        For<InfinityModelUI>(MaxedOut, given: ClearBoxes),
        For<InfinityRewardUI>(Beginner, given: ClearBoxes),
        For<InfinityRewardUI>(Midway, given: GatherBoxes, frames: 120),
        For<InfinityRewardUI>(MaxedOut, given: GatherBoxes, then: OpenBoxes, frames: 200),
        For<InfinityWinUI>(Midway, given: GatherBoxes),
        For<InfinityWinUI>(Beginner, [CreateRewards(3)]),
        For<InfinityWinUI>(MaxedOut, [CreateRewards(6)], static () => NewInfinityControl.I.SetNIMaxLevel(3)),
        For<InfinityWinUI>(MaxedOut, [CreateRewards(4)], static () => NewInfinityControl.I.SetNIMaxLevel(10)),
        For<RuleUI>(Beginner, [1074]),
        For<RuleUI>(Beginner, [1075]),
        For<RuleUI>(Beginner, [1076]),
    ];

    private static void ClearBoxes() => ChallengeControl.I.ClearBoxData();

    private static void GatherBoxes()
    {
        // The loop adds with `clear: false`, so boxes left from before would otherwise stay among
        // the new ones.
        ClearBoxes();
        foreach (var box in GatheredBoxIds)
            ChallengeControl.I.SetTempBoxData(new UserItemData(box, 1), clear: false);
    }

    /// <summary>
    /// Returns to its caller at the await and presses the button 1.5 seconds later, so the example
    /// has to run long enough, here 200 frames.
    /// </summary>
    private static async void OpenBoxes(InfinityRewardUI window)
    {
        await Wait.RealSeconds(1.5f);
        window.Get<Button>("Btn_Open").OnSubmit();
    }

    /// <summary>
    /// Takes the first rows of the item table, with amounts in steps of 120: a count of 3 gives
    /// 120, 240 and 360. A shorter table gives fewer rewards.
    /// </summary>
    private static List<UserTempPackage> CreateRewards(int count)
        => [.. STRItemDictionary.GetParamList().Take(count).Select(static (item, place) => new UserTempPackage(item.id, (place + 1) * 120))];
}
