/*
 * Drives a running game through its singleton controls to test the life of the surprise gift with
 * id 0, from the player events that bring it to its removal. xUnit creates the class anew for each
 * test, so each has its own player, and the constructor sets the platform's answers before the
 * test begins. The tests set counters and flags directly, trigger the game's own code and read the
 * same controls back. Within a test the order counts, because each step builds on the state that
 * the step before left.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class SurpriseGiftTests : IDisposable
{
    private const string CountdownKey = "CD_LTGiftPackTimerPrefix0";

    private readonly PlayerRun player = new();

    public SurpriseGiftTests()
    {
        var platform = player.Game.Platform;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    }

    private static LTGiftPackControl LTGiftPackControl => LTGiftPackControl.I;

    /// <summary>
    /// Asks the control again at each use, so it also shows a gift that was loaded again after a
    /// restart, and null once the gift is gone.
    /// </summary>
    private static LTGiftPack? Gift => LTGiftPackControl.GetGiftPackByID(0);

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    public void Dispose() => player.Dispose();

    [Fact]
    public void PlayerActionsBringAtMostTwoSurpriseGiftsADay()
    {
        // The counter holds the gifts that are left today. Before mission 2005 is passed, 50
        // actions must leave it at 2.
        DailyDataControl.SetData("LTDailyTimes", 2);
        ReportShipLevels(50);
        Assert.Equal(2, DailyDataControl.GetData("LTDailyTimes"));
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(2005)!);
        // Each action makes a surprise gift more likely than the action before, so 50 actions are enough to bring both gifts of the day.
        ReportShipLevels(50);
        // Two gifts bring the counter from 2 to 0, but the flag of a pending gift is 1, not 2.
        Assert.Equal((0, 1), (DailyDataControl.GetData("LTDailyTimes"), PlayDataControl.I.GetData("LTGiftPackFirstShowPrefix0")));
        DailyDataControl.SetData("LTDailyTimes", 2);
        // With gift 0 already there, the refilled counter must stay at 2 through 50 more actions.
        LTGiftPackControl.SpawnLTGiftPack(0);
        ReportShipLevels(50);
        Assert.Equal(2, DailyDataControl.GetData("LTDailyTimes"));
    }

    [Fact]
    public void APendingGiftIsShownAtTheNextReturnHome()
    {
        PlayDataControl.I.SetData("LTGiftPackFirstShowPrefix0", 1);
        // Pretends that another window is open, which the player then closes.
        PopUpManager.Instance.CurrentPage = new PopUpPage(PopUpEnum.Universal, null, null);
        // Coming home while a window is open must not create the gift, which the check for null
        // below confirms.
        HomeControl.I.NewSwitchMainUI([UIEnum.SelectMissionUI]);
        PopUpManager.Instance.Clear();
        Assert.Null(Gift);
        PopUpManager.Instance.StartCheck();
        HomeControl.I.NewSwitchMainUI([UIEnum.SelectMissionUI]);
        player.Game.RunUntil(static () => WindowActions.FindWindow<LTGiftPackUI>() is not null);
        // Showing the gift uses up the pending flag, which goes from 1 back to 0.
        Assert.Equal((3, 0), (Gift!.CountRewards(GiftPackState.Locked), PlayDataControl.I.GetData("LTGiftPackFirstShowPrefix0")));
    }

    [Fact]
    public void AGiftDisappearsAfterAllItsRewardsAreTaken()
    {
        Diamonds.GiveToPlayer(1000);
        LTGiftPackControl.SpawnLTGiftPack(0);
        LTGiftPackControl.ShowLTGiftPack(0);
        player.Game.RunUntil(static () => WindowActions.FindWindow<LTGiftPackUI>() is not null);
        player.Game.RunFrames(30);
        var cells = WindowActions.FindWindow<LTGiftPackUI>()!.Cells<LTReward>("Node_Reward").ToArray();
        var diamonds = UserItemControl.I.GetItemNum(Diamonds);
        // Summed while the gift exists, because Gift is null after the last reward is taken.
        var price = Gift!.RewardIds.Sum(static reward => LTRewardDetailDictionary.GetParam(reward)!.price);
        foreach (var cell in cells)
        {
            // A cell is unlocked before its reward can be taken. Which button does either step
            // differs by cell, so all candidates are named.
            Press(cell, "Btn_Lock", "Btn_LockVideo");
            Press(cell, "Btn_Obtain", "Btn_Buy", "Btn_VideoObtain");
            player.Game.TakeRewards();
        }

        Assert.Equal((null, false, false), (Gift, DailyDataControl.GetLTGiftPackHasSet(0), CountdownControl.I.CheckCDExist(CountdownKey)));
        // The 67 depends on the rewards drawn and their prices in the table, so a change to either
        // changes this number.
        Assert.Equal((67, diamonds - 67), (price, UserItemControl.I.GetItemNum(Diamonds)));
        Assert.Null(FerroxEntry.GetModule<UIModule>().GetUI<LTGiftPackUI>());
    }

    [Fact]
    public void AnExpiredGiftIsRemovedAtTheNextLogin()
    {
        LTGiftPackControl.SpawnLTGiftPack(0);
        // Copied before the restart, to compare with the gift that is loaded afterwards. One hour
        // is too short for it to expire.
        int[] rewards = [.. Gift!.RewardIds];
        player.CloseAndRestart(TimeSpan.FromHours(1));
        Assert.Equal(rewards, Gift!.RewardIds);
        // Without its countdown the gift counts as expired, and initialising the controls again
        // then removes it.
        CountdownControl.I.RemoveCDData(CountdownKey);
        PavikMainControl.ReinitialiseControls();
        Assert.Equal((null, false), (Gift, DailyDataControl.GetLTGiftPackHasSet(0)));
    }

    [Fact]
    public void AGiftAvoidsRewardsOfOtherGiftsWhilePossible()
    {
        // Gives the free rewards, those with purchaseType 2, equal weights, so that each of them
        // can be drawn.
        foreach (var row in LTRewardDetailDictionary.GetParamList())
            row.packWeight = row.purchaseType == 2 ? 1 : row.packWeight;
        LTGiftPackControl.SpawnLTGiftPack(0);
        var held = Gift!.RewardIds.Single(IsFree);
        // Repeated because one draw could differ by luck. With two equally likely rewards, five
        // draws would all differ by luck only once in 32 times.
        for (var i = 0; i < 5; i++)
        {
            LTGiftPackControl.SpawnLTGiftPack(2);
            Assert.NotEqual(held, LTGiftPackControl.GetGiftPackByID(2)!.RewardIds.Single(IsFree));
        }

        // Other gifts hold both free rewards now, so this gift has to repeat one of them.
        LTGiftPackControl.SpawnLTGiftPack(4);
        Assert.Equal(3, LTGiftPackControl.GetGiftPackByID(4)!.RewardIds.Count());

        static bool IsFree(int reward) => LTRewardDetailDictionary.GetParam(reward)!.purchaseType == 2;
    }

    private static void ReportShipLevels(int times)
    {
        // No frames run here, so the callers see only what the handlers do during the call itself.
        for (var i = 0; i < times; i++)
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_Ship_Level_, 1, 50002);
    }

    /// <summary>
    /// The search is passed as a function and runs when the game's Press calls it. It takes the
    /// first active button in the order given.
    /// </summary>
    private void Press(LTReward cell, params string[] buttons)
        => player.Game.Press(() => buttons.Select(cell.Get).FirstOrDefault(static button => button.ActiveSelf));
}
