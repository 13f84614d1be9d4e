/*
 * Checks that every way of taking a free gift listed here adds exactly one to the daily quest
 * counter. PlayerRun starts a game at a fixed Friday with prepared platform answers, and Dispose
 * ends it. One test calls the controls directly through the table of gifts and tries each gift
 * twice. The other opens windows and presses their buttons, so it also covers the path from the
 * button to the counter. Both read the running total from TakenGiftCount, so a gift that counts
 * twice or not at all breaks the next assertion.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>Tests that each free gift is counted exactly once, because quests and packs ask the player to take a number of free gifts.</summary>
public sealed class FreeGiftTests : IDisposable
{
    // Both the ship call and the event of a ship's week begin on a Friday.
    private static readonly DateTime Friday = new(2026, 5, 1, 10, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// The order is part of the test, because the position of a row is the count expected before it
    /// is taken. The array is built anew on each read, and rows without a lambda bind their control
    /// at that moment, so it may be read only while a game runs.
    /// </summary>
    private static (string Gift, Action Take)[] Gifts =>
    [
        ("the pack of the day", static () => DailyPackControl.I.BuyOrClaimPack(DailyPackDictionary.GetParam(101)!)),
        ("the packs' gift of the day", DailyPackControl.I.ObtainFreeReward),
        ("the gift of the ship parts' store", PieceStoreControl.I.ObtainFreeReward),
        ("the gift of the pilots' store", PilotStoreControl.I.ObtainFreeReward),
        ("the first login", SevenDayLoginControl.I.GetRewardsByDay),
        ("a later login", static () => TakeLoginReward(0, LoginDayState.Today)),
        ("the first parcel for wingmen", static () => OpenBoxIfFree(SupplyType.Advanced)),
        ("the parcel for ships", static () => OpenBoxIfFree(SupplyType.Ultimate)),
        ("the pack of the call for ships", static () => CallOfShipActControl.I.TryBuyPack(1)),
        ("the first offer of a ship's week", static () => PieceActControl.I.TryFinishPayMission(11, ActPiecePayDictionary.GetParam(101)!, 1)),
    ];

    private readonly PlayerRun player = new(Friday, static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    /// <summary>
    /// Free gifts are tallied under the quest event A_AD_Watch, the same one that the button of a
    /// video uses.
    /// </summary>
    private static int TakenGiftCount => DailyDataControl.I.GetDailyQuestCount(nameof(PlayEvent.A_AD_Watch));

    public void Dispose() => player.Dispose();

    [Fact]
    public void EachFreeGiftCountsOnceForQuests()
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id <= 2010))
            PlayDataManager.Instance.SetMissionPass(mission);
        ActivitySystem.I.CheckActivityOpen();
        DailyDataControl.I.SetLargeBoxFree(true);
        // The last row of Gifts finishes mission 11 at index 1, so the index is set to match it
        // here.
        PieceActControl.I.SetPayMissionIndex(11, 1);
        // None of the preparation above may count as a gift, or all expected numbers below would
        // be shifted.
        Assert.Equal(0, TakenGiftCount);
        foreach (var (before, (gift, take)) in Gifts.Index())
        {
            // A second try must bring and count nothing.
            for (var times = 0; times < 2; times++)
            {
                take();
                TempDataManager.Instance.ObtainSaveData();
                // The gift's name stands on both sides only to show up in the failure message. The
                // third row, for example, has a position of 2 and must leave the count at 3 after
                // both tries.
                Assert.Equal((gift, before + 1), (gift, TakenGiftCount));
            }
        }

        // The reward of a missed day costs a video. The video's button counts that by itself, so nothing is counted here.
        TakeLoginReward(1, LoginDayState.Missed);
        Assert.Equal(Gifts.Length, TakenGiftCount);
    }

    [Fact]
    public void AFreeGiftFromAButtonCountsOnceForQuests()
    {
        FerroxEntry.GetModule<UIModule>().Show<LuckyDrawUI>();
        player.Game.Press<LuckyDrawUI>("Btn_Free");
        Assert.Equal(1, TakenGiftCount);
        player.Game.TakeRewards();
        WindowActions.FindWindow<LuckyDrawUI>()!.CloseSelf();

        FerroxEntry.GetModule<UIModule>().Show<ShopUI>(SelectType.Pilot);
        // The count is never reset between the steps, so each expected number includes the gifts
        // taken before.
        Press("Content_Pilot", "Btn_DrawOnce");
        Assert.Equal(2, TakenGiftCount);
        player.Game.TakeRewards();

        // A further video may add something to this gift, but both together count as one.
        WindowActions.FindWindow<ShopUI>()!.SetUIContent(SelectType.SupplyBox);
        Press("Content_SupplyBox", "Btn_Small");
        Assert.Equal(3, TakenGiftCount);
        player.Game.TakeRewards();

        LTGiftPackControl.I.SpawnLTGiftPack(0);
        LTGiftPackControl.I.ShowLTGiftPack(0);
        player.Game.Press(static () => WindowActions.FindWindow<LTGiftPackUI>()?.Cells<LTReward>("Node_Reward")[0].Get("Btn_Lock"));
        Assert.Equal(4, TakenGiftCount);
    }

    /// <summary>
    /// Puts the day into the wanted state and claims it. The early return matters for the second
    /// try: without it, a claimed day would be set back and could be claimed again.
    /// </summary>
    private static void TakeLoginReward(int day, LoginDayState state)
    {
        if (LoginRewardControl.I.GetDayState(day) == LoginDayState.Claimed)
            return;
        LoginRewardControl.I.SetDayState(day, state);
        LoginRewardControl.I.ClaimReward(day, new UserItemData(Currency.Gold, 1), default);
    }

    /// <summary>
    /// Opens the box only while it is free, so the second try does nothing once the free one is
    /// used up.
    /// </summary>
    private static void OpenBoxIfFree(SupplyType box)
    {
        if (StoreControl.I.IsBoxFree(box))
            StoreControl.I.OpenSupplyBox(box, 1);
    }

    /// <summary>
    /// The button is looked up through the outlet of the page, and the lookup yields null as long
    /// as the shop window is absent.
    /// </summary>
    private void Press(string page, string button)
        => player.Game.Press(() => WindowActions.FindWindow<ShopUI>()?.Get(page).GetComponent<IUIoutlet>()!.GetObjectsByName()[button]);
}
