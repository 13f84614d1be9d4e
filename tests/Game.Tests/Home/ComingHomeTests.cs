using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>Tests what the home screen shows to a player who has won a planet's last mission and flies on at once.</summary>
public sealed class ComingHomeTests : IDisposable
{
    private const int TicketItemId = 1005;
    private const int FramesPerSecond = 60;

    private readonly PlayerRun player = new();

    public ComingHomeTests()
    {
        foreach (var id in Enumerable.Range(1001, 10))
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(id)!);
        Array.ForEach([TicketItemId, Energy], static item => UserItemControl.I.OnlyAddItem(item, 100));
    }

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void RewardsAppearOverOtherWindowsButTheLoginGiftWaits(bool sweeps)
    {
        player.CloseAndRestart();
        if (sweeps)
            MissionSweep.TrySweep(MissionDictionary.GetParam(1001)!);
        else
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.DailyQuestUI);
        player.Game.RunFrames(FramesPerSecond);
        Assert.NotNull(WindowActions.FindWindow<UniversalRewardUI>());
        player.Game.RunFrames(8 * FramesPerSecond);
        Assert.Null(WindowActions.FindWindow<SevenDayLoginUI>());

        if (sweeps)
            player.Game.Press<WinUI>("btnlingqu");
        else
            WindowActions.FindWindow<TasksUI>()!.CloseSelf();
        player.Game.RunFrames(FramesPerSecond);
        Assert.NotNull(WindowActions.FindWindow<SevenDayLoginUI>());
        Assert.Empty(player.Game.Errors);
        // If the next mission's light were sent to planets that are out of sight, this line would be logged.
        Assert.DoesNotContain(player.Game.LogLines, static line => line.Contains("it does not run"));
    }
}
