/*
 * Plays the lucky draw through its window and checks prizes, limits, pauses and milestones. A
 * press on the free button puts the prize into the temporary packages at once, while the wheel is
 * still to turn, and the tests read it there to know what must arrive later. They then take the
 * rewards, restart the game or tap milestones, and compare the item counts and the state of the
 * control with what was noted before.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class LuckyDrawTests : IDisposable
{
    private readonly PlayerRun player = new();

    private static LuckyDrawControl LuckyDrawControl => LuckyDrawControl.I;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    private static bool BadgeNeedsAttention => RedDotCtr.I.GetBadge([RedDotType.LuckyDrawFree]).NeedsAttention;

    public void Dispose() => player.Dispose();

    [Fact]
    public void ALuckyDrawGivesThePrizeOfTheLitField()
    {
        // Two turns a day let the test see both a turn with another one to follow and the last
        // turn.
        ConfigMgr.Instance.constSettingConfig.Fortunewheel_Times = 2;
        Assert.False(BadgeNeedsAttention);
        // The badge shows the free turn only after the mission that unlocks the window has been
        // passed.
        PlayDataManager.Instance.SetData(StrConst.P_M2 + HomeControl.GetUIUnlock(UIEnum.LuckyDrawUI), (int)MissionFinishState.Pass);
        Assert.True(BadgeNeedsAttention);
        UIModule.Show<LuckyDrawUI>();
        player.Game.Press<LuckyDrawUI>("Btn_Free");
        var won = Assert.Single(TempDataManager.Instance.GetMyTempPackages());
        // Noted before the rewards are taken, so that the amount won can be added to it below.
        var held = UserItemControl.I.GetItemNum(won.mItemID);
        player.Game.TakeRewards();
        var window = WindowActions.FindWindow<LuckyDrawUI>()!;
        var lit = Assert.Single(window.Wheel.PrizeCells, static field => field.IsLit);
        // The prize cells begin at sibling index 1, but the list of prizes begins at 0. A lit
        // field with sibling index 3 therefore belongs to prize 2.
        Assert.Equal(
            (won.mItemID, held + won.mItemNum),
            (LuckyDrawControl.GetCurFortuneWheels()[lit.transform.SiblingIndex - 1].RId, UserItemControl.I.GetItemNum(won.mItemID)));

        // The next turn is the last one of the day, and can begin only after a pause.
        Assert.Equal((1, 1, false), (LuckyDrawControl.RemainingCount, LuckyDrawControl.CurRollCount, BadgeNeedsAttention));
        player.Game.RunUntil(() => window.Get<KitButton>("Btn_Free").Look == ButtonLook.Go);
        player.Game.Press<LuckyDrawUI>("Btn_Free");
        // With no turn left, no countdown to a next free turn may be running.
        Assert.Equal((0, false), (LuckyDrawControl.RemainingCount, CountdownControl.I.CheckCDExist(MyGlobalEventType.CD_LuckyDrawFreeTime)));

        // The wheel turns for six seconds, and a tap skips most of them.
        player.Game.Tap(window.Get("Lantern").GetComponentInChildren<KitSkipOverlay>()!.SceneObject);
        player.Game.RunFrames(90);
        Assert.NotNull(WindowActions.FindWindow<UniversalRewardUI>());
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void APrizeIsKeptIfTheProgramEndsWhileTheBeamTurns()
    {
        UIModule.Show<LuckyDrawUI>();
        // Waits until all earlier changes are saved.
        player.Game.RunFrames(60);
        player.Game.Press<LuckyDrawUI>("Btn_Free");
        var won = Assert.Single(TempDataManager.Instance.GetMyTempPackages());
        var held = UserItemControl.I.GetItemNum(won.mItemID);
        // Lets some frames pass so that the win can be saved, without taking the reward.
        player.Game.RunFrames(60);
        player.CloseAndRestart(isKilled: true);
        // The reward was never taken by hand, so the restart itself must have delivered the
        // pending prize.
        Assert.Equal((1, held + won.mItemNum), (LuckyDrawControl.CurRollCount, UserItemControl.I.GetItemNum(won.mItemID)));
    }

    [Fact]
    public void TheNextCycleBeginsOnceAllMilestonesAreTaken()
    {
        // The cycle takes 50 turns, as the final check shows: of 52 turns, 2 are carried over into
        // the next cycle.
        LuckyDrawControl.AddDailyCostCount(52);
        UIModule.Show<LuckyDrawUI>();
        // The milestones are taken from left to right. One must be waiting at the start of each
        // round, and the window must be found again after the rewards of the round before.
        for (var step = 0; step < 3; step++)
        {
            Assert.True(LuckyDrawControl.HasAccumulateRewardCanGet());
            player.Game.RunUntil(static () => WindowActions.FindWindow<LuckyDrawUI>() is not null);
            player.Game.RunFrames(30);
            player.Game.Tap(WindowActions.FindWindow<LuckyDrawUI>()!.Cells<LuckyDrawTopItem>("Reward_Top")[step].Get("Cell"));
            player.Game.TakeRewards();
        }

        Assert.Equal(
            (1, 2, 2, false),
            (LuckyDrawControl.CurRollTime, LuckyDrawControl.CurRollCount, LuckyDrawControl.GetCurFortuneWheelTop()!.id,
                LuckyDrawControl.HasAccumulateRewardCanGet()));
        Assert.Empty(player.Game.Errors);
    }
}
