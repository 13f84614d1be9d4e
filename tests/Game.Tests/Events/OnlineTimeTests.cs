/*
 * Checks the boxes that open after a certain time spent in the game on one day. CountdownManager
 * holds that time and OnlineTimeControl decides from it which boxes can be taken, so the tests set
 * OnlineTime directly instead of playing for minutes. The state of each box is kept as daily data
 * under its slot number, and both the states and the time start anew at four in the morning.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

public sealed class OnlineTimeTests : IDisposable
{
    private const int PrimedGunsItemId = 4001;
    private const int RepairFoamItemId = 4002;
    private const int SecondsPerMinute = 60;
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

    private static OnlineTimeControl OnlineTimeControl => OnlineTimeControl.I;

    public void Dispose() => player.Dispose();

    [Fact]
    public void BoxesOpenByOnlineTimeAndAreDoubledWithoutVideos()
    {
        // One second short of five minutes, or 299 seconds, keeps the first box locked. The frames
        // below let the game itself count past 300.
        CountdownManager.Instance.OnlineTime = 5 * SecondsPerMinute - 1;
        Assert.False(OnlineTimeControl.CheckBtnState());
        player.Game.RunFrames(150);
        Assert.True(RedDotCtr.I.GetBadge([RedDotType.OnlineReward]).NeedsAttention);
        OnlineTimeControl.ObtainReward(OnlineTimeControl.Rewards[0].id);
        // Once the first box is taken, the button has nothing to offer until the time for the
        // second is reached.
        Assert.False(OnlineTimeControl.CheckBtnState());
        player.Game.TakeRewards();

        CountdownManager.Instance.OnlineTime = 20 * SecondsPerMinute;
        player.Game.RunUntil(OnlineTimeControl.CheckBtnState);
        player.Game.PressEntryInGroup("ActiveBaseItem", "btn_online");
        player.Game.RunUntil(static () => WindowActions.FindWindow<OnlineRewardUI>() is not null);
        // Cells count from 0, so this is the second box, the same one as GetBoxState(1) below.
        var shown = WindowActions.FindWindow<OnlineRewardUI>()!.Cells<OnlineRewardItem>("Rewards")[1].gameObject.GetComponentsInChildren<Text>()
            .Select(static text => text.Content);
        Assert.Contains("x2", shown);
        player.Game.Press<OnlineRewardUI>("Btn_Obtain");
        player.Game.TakeRewards();
        Assert.Equal((2, 2), (UserItemControl.I.GetItemNum(PrimedGunsItemId), UserItemControl.I.GetItemNum(RepairFoamItemId)));

        // A reward stays marked as taken until four in the morning.
        player.CloseAndRestart(TimeSpan.FromHours(17));
        Assert.Equal(RewardState.Claimed, OnlineTimeControl.GetBoxState(1));
        player.CloseAndRestart(TimeSpan.FromHours(2));
        Assert.Equal((RewardState.Locked, true), (OnlineTimeControl.GetBoxState(1), CountdownManager.Instance.OnlineTime < SecondsPerMinute));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void TheOnlineRewardButtonReturnsWhenANewDayBegins()
    {
        // Starts at 03:59:40, so the day changes after about 20 seconds of running, without a
        // restart.
        player.CloseAndRestart(TimeSpan.FromHours(18) - TimeSpan.FromSeconds(20));
        // Writing the states directly marks all boxes as taken, which hides the button.
        for (var slot = 0; slot < OnlineTimeControl.Rewards.Count; slot++)
            DailyDataControl.I.SetData(StrConst.OnlineTimeState + slot, (int)RewardState.Claimed);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
        Assert.False(IsOnlineButtonShown());
        player.Game.RunUntil(static () => Time.LocalNow.Hour == 4);
        player.Game.RunFrames(120);
        Assert.True(IsOnlineButtonShown());

        static bool IsOnlineButtonShown() => WindowActions.FindWindow<UserStateUI>()!.Get("btn_online").ActiveSelf;
    }

    /// <summary>
    /// The bar doesn't grow evenly with time: 600 seconds fill a quarter, but 3600 fill 0.95 and
    /// not 1.5. Times past the last box stay at 1, and the tolerance allows for the rounded shares.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(150, 0.06f)]
    [InlineData(600, 0.25f)]
    [InlineData(3600, 0.95f)]
    [InlineData(9999, 1)]
    public void TheProgressBarReachesEachBoxAtItsTime(int seconds, float share)
        => Assert.Equal(share, OnlineRewardUI.CheckFill([.. OnlineTimeControl.Rewards], seconds), 0.011f);
}
