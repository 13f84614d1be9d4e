using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.KnownPlayer;

namespace Pavik.Players;

public sealed class VoyageExamples : WindowExamples
{
    private const int Voyage = 1;

    private static readonly List<UserItemData> Reward = [new(1001, 1200), new(2001, 4)];

    private static int Promised => ExploreCDRewardDictionary.GetParamList()[0].id;

    protected override IEnumerable<WindowExample> All =>
    [
        For<ExploreUI>(Midway, given: HangarExamples.OpenHome, then: HangarExamples.ClearSides),
        For<ExploreUI>(Midway, given: HangarExamples.OpenHome, then: SetOut, frames: 60),
        For<ExploreUI>(Midway, given: HangarExamples.OpenHome, then: SetOut, frames: 135),
        For<ExploreUI>(Midway, given: static () => UseFuel(videos: 1)),
        For<ExploreUI>(Midway, given: static () => UseFuel(videos: 0)),
        .. ExChapterDictionary.GetParamList().Select(static voyage => For<ExploreUI>(Owner, given: () => Sail(voyage.id))),
        For<ExploreMainUI>(Midway, []),
        For<ExploreMainUI>(Owner, []),
        For<ExploreCompletenessUI>(Midway, [Voyage, 60]),
        For<ExploreCompletenessUI>(Owner, [Voyage, 100], given: static () => ExploreSystemControl.DataFacade.SetProgressReward(Voyage, [1, 2])),
        For<ExploreCDRewardUI>(Midway, [Promised, 0], given: static () => Promise(OnGoingRewardType.CountDown)),
        For<ExploreDGRewardUI>(Midway, [EventOf(panel: 27), 0, 240], given: static () => Promise(OnGoingRewardType.DeliverGoods)),
        For<ExploreSPRewardUI>(Midway, [EventOf(panel: 13), 0], given: static () => Promise(OnGoingRewardType.SearchPeople)),
        For<EnergyObtainUI>(Midway, [0]),
        For<EnergyObtainUI>(Midway, [1]),
        For<EnergyObtainUI>(Midway, [1], given: static () => UseFuel(videos: 0)),
    ];

    private static void SetOut(ExploreUI window)
    {
        HangarExamples.ClearSides(window);
        window.Get<Button>("Btn_explore").OnSubmit();
    }

    private static int EventOf(int panel) => ExEventDictionary.GetParamList().Find(row => row.uiType == panel)?.id ?? 0;

    private static void UseFuel(int videos)
    {
        ExploreSystemControl.DataFacade.AddFule(-ExploreSystemControl.DataFacade.Fuel);
        DailyDataControl.I.SetData(StrConst.DailyFuelObtainCount, videos);
    }

    /// <summary>Chooses a voyage. Three rewards are already under way to the player, and one of them can be taken.</summary>
    private static void Sail(int voyage)
    {
        ExploreSystemControl.DataFacade.ChangeChapter(voyage);
        Promise(OnGoingRewardType.CountDown);
        Promise(OnGoingRewardType.CountDown);
        Promise(OnGoingRewardType.CountDown);
        CountdownControl.I.RemoveCDData(ExploreOnGoingEventControl.CountdownOf(1));
    }

    private static void Promise(OnGoingRewardType type)
    {
        var waiting = ExploreSystemControl.EventOnGoingCtrl;
        waiting.AddOnGoingReward(Promised, waiting.SetOnGoingReward(Reward), type);
    }
}
