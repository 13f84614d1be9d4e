/*
 * Supplies sample screens of the voyages: the start page, the voyage itself, its progress, its
 * delayed rewards and the fuel purchase. Start pages borrow steps from HangarExamples to prepare
 * the surroundings. The other given steps write fuel, chosen chapter and pending rewards into the
 * explore system. One start page is added for each chapter in the table.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class VoyageExamples : WindowExamples
{
    private const int VoyageId = 1;

    /// <summary>
    /// The same list goes into each pending reward, so it should be treated as read-only.
    /// </summary>
    private static readonly List<UserItemData> Rewards = [new(1001, 1200), new(2001, 4)];

    /// <summary>
    /// The first row of the table, looked up on each read; the table must not be empty.
    /// </summary>
    private static int CountdownRewardId => ExploreCDRewardDictionary.GetParamList()[0].id;

    /// <summary>
    /// The examples from the chapter table capture the voyage's id, so their given step cannot be
    /// static like the others.
    /// </summary>
    protected override IEnumerable<WindowExample> All =>
    [
        For<ExploreUI>(Midway, given: HangarExamples.OpenHomeBars, then: HangarExamples.HideSideButtons),
        For<ExploreUI>(Midway, given: HangarExamples.OpenHomeBars, then: StartVoyage, frames: 60),
        For<ExploreUI>(Midway, given: HangarExamples.OpenHomeBars, then: StartVoyage, frames: 135),
        For<ExploreUI>(Midway, given: static () => UseUpFuel(videos: 1)),
        For<ExploreUI>(Midway, given: static () => UseUpFuel(videos: 0)),
        .. ExChapterDictionary.GetParamList().Select(static voyage => For<ExploreUI>(MaxedOut, given: () => ChooseVoyageWithPendingRewards(voyage.id))),
        For<ExploreMainUI>(Midway, []),
        For<ExploreMainUI>(MaxedOut, []),
        For<ExploreCompletenessUI>(Midway, [VoyageId, 60]),
        For<ExploreCompletenessUI>(MaxedOut, [VoyageId, 100], given: static () => ExploreSystemControl.DataFacade.SetProgressReward(VoyageId, [1, 2])),
        For<ExploreCDRewardUI>(Midway, [CountdownRewardId, 0], given: static () => AddPendingReward(OnGoingRewardType.CountDown)),
        For<ExploreDGRewardUI>(Midway, [GetEventId(panel: 27), 0, 240], given: static () => AddPendingReward(OnGoingRewardType.DeliverGoods)),
        For<ExploreSPRewardUI>(Midway, [GetEventId(panel: 13), 0], given: static () => AddPendingReward(OnGoingRewardType.SearchPeople)),
        For<EnergyObtainUI>(Midway, [0]),
        For<EnergyObtainUI>(Midway, [1]),
        For<EnergyObtainUI>(Midway, [1], given: static () => UseUpFuel(videos: 0)),
    ];

    private static void StartVoyage(ExploreUI window)
    {
        // Hides the side buttons before the press, so that they are already gone while the start
        // plays.
        HangarExamples.HideSideButtons(window);
        window.Get<Button>("Btn_explore").OnSubmit();
    }

    /// <summary>
    /// Looks for the first event with this panel type. If there is none, the result is 0 instead of
    /// an exception.
    /// </summary>
    private static int GetEventId(int panel) => ExEventDictionary.GetParamList().Find(row => row.uiType == panel)?.id ?? 0;

    private static void UseUpFuel(int videos)
    {
        // Adds the negative of the present amount, which leaves zero: with 35 units, it adds -35.
        ExploreSystemControl.DataFacade.AddFule(-ExploreSystemControl.DataFacade.Fuel);
        // Sets how often fuel was already obtained today, so the two cases differ with equally
        // empty fuel.
        DailyDataControl.I.SetData(StrConst.DailyFuelObtainCount, videos);
    }

    /// <summary>Chooses a voyage. Three rewards are already under way to the player, and one of them can be taken.</summary>
    private static void ChooseVoyageWithPendingRewards(int voyage)
    {
        // The chapter is chosen before the rewards are added to it.
        ExploreSystemControl.DataFacade.ChangeChapter(voyage);
        AddPendingReward(OnGoingRewardType.CountDown);
        AddPendingReward(OnGoingRewardType.CountDown);
        AddPendingReward(OnGoingRewardType.CountDown);
        // Removes the countdown with number 1, so that this reward no longer waits while the other
        // two still do. It follows the additions, since they have to be there first.
        CountdownControl.I.RemoveCDData(ExploreOnGoingEventControl.GetCountdownKey(1));
    }

    private static void AddPendingReward(OnGoingRewardType type)
    {
        var waiting = ExploreSystemControl.EventOnGoingCtrl;
        // The rewards are stored first, and the result of that goes into the entry. All types
        // share the id of the first countdown reward.
        waiting.AddOnGoingReward(CountdownRewardId, waiting.SetOnGoingReward(Rewards), type);
    }
}
