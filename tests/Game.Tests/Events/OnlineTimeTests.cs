using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class OnlineTimeTests : IDisposable
{
    private const int PrimedGuns = 4001;
    private const int RepairFoam = 4002;
    private const int Minute = 60;
    private static readonly DateTime Morning = new(2026, 3, 3, 10, 0, 0, DateTimeKind.Utc);

    // As on a desktop, the player gets the rewards for videos without watching any.
    private readonly PlayerRun player = new(Morning, static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    public OnlineTimeTests()
    {
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(1001)!);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }

    private static OnlineTimeControl Boxes => OnlineTimeControl.I;

    public void Dispose() => player.Dispose();

    [Fact]
    public void BoxesOpenByOnlineTimeAndAreDoubledWithoutVideos()
    {
        CountdownManager.Instance.OnlineTime = 5 * Minute - 1;
        Assert.False(Boxes.CheckBtnState());
        player.Game.Frame(150);
        Assert.True(RedDotCtr.I.GetBadge([RedDotType.OnlineReward]).Calls);
        Boxes.ObtainReward(Boxes.Rewards[0].id);
        Assert.False(Boxes.CheckBtnState());
        player.Game.TakeRewards();

        CountdownManager.Instance.OnlineTime = 20 * Minute;
        player.Game.FrameUntil(Boxes.CheckBtnState);
        player.Game.PressInGroup("ActiveBaseItem", "btn_online");
        player.Game.FrameUntil(static () => WindowHands.Find<OnlineRewardUI>() is not null);
        var shown = WindowHands.Find<OnlineRewardUI>()!.Cells<OnlineRewardItem>("Rewards")[1].gameObject.GetComponentsInChildren<Text>()
            .Select(static text => text.Content);
        Assert.Contains("x2", shown);
        player.Game.Press<OnlineRewardUI>("Btn_Obtain");
        player.Game.TakeRewards();
        Assert.Equal((2, 2), (UserItemControl.I.GetItemNum(PrimedGuns), UserItemControl.I.GetItemNum(RepairFoam)));

        // A reward stays marked as taken until four in the morning.
        player.Return(TimeSpan.FromHours(17));
        Assert.Equal(RewardState.Taken, Boxes.GetState(1));
        player.Return(TimeSpan.FromHours(2));
        Assert.Equal((RewardState.Ahead, true), (Boxes.GetState(1), CountdownManager.Instance.OnlineTime < Minute));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheOnlineRewardButtonReturnsWhenANewDayBegins()
    {
        player.Return(TimeSpan.FromHours(18) - TimeSpan.FromSeconds(20));
        for (var slot = 0; slot < Boxes.Rewards.Count; slot++)
            DailyDataControl.I.SetData(StrConst.OnlineTimeState + slot, (int)RewardState.Taken);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
        Assert.False(IsAtHome());
        player.Game.FrameUntil(static () => Time.LocalNow.Hour == 4);
        player.Game.Frame(120);
        Assert.True(IsAtHome());

        static bool IsAtHome() => WindowHands.Find<UserStateUI>()!.Get("btn_online").ActiveSelf;
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(150, 0.06f)]
    [InlineData(600, 0.25f)]
    [InlineData(3600, 0.95f)]
    [InlineData(9999, 1)]
    public void TheProgressBarReachesEachBoxAtItsTime(int seconds, float share)
        => Assert.Equal(share, OnlineRewardUI.CheckFill([.. Boxes.Rewards], seconds), 0.011f);
}
