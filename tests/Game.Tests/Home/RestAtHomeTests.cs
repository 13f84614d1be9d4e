/*
 * Checks the rewards for time spent away, by restarting the game later or by moving the device's
 * clock while it runs, and then comparing gold, messages and open windows.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class RestAtHomeTests : IDisposable
{
    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void ThreeHoursAwayBringRestRewardsOnce()
    {
        player.CloseAndRestart(TimeSpan.FromHours(3));
        var gold = UserItemControl.I.GetItemNum(Gold);
        player.Game.TakeRewards();
        // The first entry of the reward text, split at '-', holds the item and its amount for a
        // minute. Three hours are 180 minutes, so an amount of 5 would bring 900 gold.
        var aMinute = MissionDictionary.GetParam(PlayDataManager.Instance.GetLastMissionIDByMode(MissionMode.Normal))!.idleFixedReward.Split(';')[0].Split('-');
        Assert.Equal(($"{Gold}", gold + 180 * int.Parse(aMinute[1])), (aMinute[0], UserItemControl.I.GetItemNum(Gold)));

        // No time passes here, so rewards already taken must not come again.
        player.CloseAndRestart();
        Assert.Equal((0, null), (HangupControl.I.GetHangupTime_Min(), WindowActions.FindWindow<UniversalRewardUI>()));
    }
    [Theory]
    [InlineData(20, "The next rest supplies come in 100 min")]
    [InlineData(130, "")]
    public void RestRewardsOrTheirWaitingTimeAppearOverTheOpenWindow(int minutes, string answer)
    {
        // Passes the mission that unlocks the rest rewards.
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.HangupUI))!);
        FerroxEntry.GetModule<UIModule>().Show<TasksUI>(TaskType.DailyTask);
        player.Game.RunUntil(static () => WindowActions.FindWindow<TasksUI>() is { isInstance: true });
        Runtime.Current.Device.UtcNow += TimeSpan.FromMinutes(minutes);
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.HangupUI);
        player.Game.RunFrames(30);
        // After 20 minutes 100 are missing, so rewards need 120, and 130 are enough. An empty
        // answer means that the rewards window is expected.
        Assert.Equal(answer.Length > 0, WindowActions.IsMessageShown(answer));
        Assert.Equal(answer.Length == 0, WindowActions.FindWindow<UniversalRewardUI>() is not null);
        Assert.NotNull(WindowActions.FindWindow<TasksUI>());
    }
}
