using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class LuckyDrawTests : IDisposable
{
    private readonly PlayerRun player = new();

    private static LuckyDrawControl Wheel => LuckyDrawControl.I;

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private static bool Calls => RedDotCtr.I.GetBadge([RedDotType.LuckyDrawFree]).Calls;

    public void Dispose() => player.Dispose();

    [Fact]
    public void ALuckyDrawGivesThePrizeOfTheLitField()
    {
        ConfigMgr.Instance.constSettingConfig.Fortunewheel_Times = 2;
        Assert.False(Calls);
        PlayDataManager.Instance.SetData(StrConst.P_M2 + HomeControl.GetUIUnlock(UIEnum.LuckyDrawUI), (int)MissionFinishState.Pass);
        Assert.True(Calls);
        Windows.Show<LuckyDrawUI>();
        player.Game.Press<LuckyDrawUI>("Btn_Free");
        var won = Assert.Single(TempDataManager.Instance.GetMyTempPackages());
        var held = UserItemControl.I.GetItemNum(won.mItemID);
        player.Game.TakeRewards();
        var window = WindowHands.Find<LuckyDrawUI>()!;
        var lit = Assert.Single(window.Lantern.Fields, static field => field.IsLit);
        Assert.Equal(
            (won.mItemID, held + won.mItemNum),
            (Wheel.GetCurFortuneWheels()[lit.transform.SiblingIndex - 1].RId, UserItemControl.I.GetItemNum(won.mItemID)));

        // The next turn is the last one of the day, and can begin only after a pause.
        Assert.Equal((1, 1, false), (Wheel.RemainingCount, Wheel.CurRollCount, Calls));
        player.Game.FrameUntil(() => window.Get<KitButton>("Btn_Free").Look == ButtonLook.Go);
        player.Game.Press<LuckyDrawUI>("Btn_Free");
        Assert.Equal((0, false), (Wheel.RemainingCount, CountdownControl.I.CheckCDExist(MyGlobalEventType.CD_LuckyDrawFreeTime)));

        // The wheel turns for six seconds, and a tap skips most of them.
        player.Game.Tap(window.Get("Lantern").GetComponentInChildren<KitHurry>()!.SceneObject);
        player.Game.Frame(90);
        Assert.NotNull(WindowHands.Find<UniversalRewardUI>());
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void APrizeIsKeptIfTheProgramEndsWhileTheBeamTurns()
    {
        Windows.Show<LuckyDrawUI>();
        // Waits until all earlier changes are saved.
        player.Game.Frame(60);
        player.Game.Press<LuckyDrawUI>("Btn_Free");
        var won = Assert.Single(TempDataManager.Instance.GetMyTempPackages());
        var held = UserItemControl.I.GetItemNum(won.mItemID);
        player.Game.Frame(60);
        player.Return(isKilled: true);
        Assert.Equal((1, held + won.mItemNum), (Wheel.CurRollCount, UserItemControl.I.GetItemNum(won.mItemID)));
    }

    [Fact]
    public void TheNextCycleBeginsOnceAllMilestonesAreTaken()
    {
        Wheel.AddDailyCostCount(52);
        Windows.Show<LuckyDrawUI>();
        for (var step = 0; step < 3; step++)
        {
            Assert.True(Wheel.HasAccumulateRewardCanGet());
            player.Game.FrameUntil(static () => WindowHands.Find<LuckyDrawUI>() is not null);
            player.Game.Frame(30);
            player.Game.Tap(WindowHands.Find<LuckyDrawUI>()!.Cells<LuckyDrawTopItem>("Reward_Top")[step].Get("Cell"));
            player.Game.TakeRewards();
        }

        Assert.Equal((1, 2, 2, false), (Wheel.CurRollTime, Wheel.CurRollCount, Wheel.GetCurFortuneWheelTop()!.id, Wheel.HasAccumulateRewardCanGet()));
        Assert.Empty(player.Game.Errors);
    }
}
