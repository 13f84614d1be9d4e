using Pavik.LocalService.Tests;
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Simulates a player who plays the whole game, leaves it and comes back. Days pass as fast as the game can start.</summary>
internal sealed class PlayerRun : IDisposable
{
    private readonly TestService? server;

    /// <param name="begin">The time at the first start; by default that of the machine.</param>
    /// <param name="prepare">Runs before the first start of the game.</param>
    /// <param name="server">The service at which this player logs in; none by default.</param>
    /// <param name="waits">Whether the constructor leaves the start of the game to <see cref="RestartAndRunUntil"/>.</param>
    /// <param name="isNew">Whether the player begins with the first battle, as everybody does outside of tests, and not at home.</param>
    /// <param name="isDeveloper">Whether the player is a developer, who has the console over the game.</param>
    public PlayerRun(
        DateTime? begin = null, Action? prepare = null, TestService? server = null, bool waits = false, bool isNew = false, bool isDeveloper = false)
    {
        this.server = server;
        Game = GameRun.CreateWithContent();
        Game.Platform.Answers["isDebugVersion"] = isDeveloper;
        prepare?.Invoke();
        if (isNew)
        {
            PavikMainControl.NewPlayersBeginAtHome = false;
            StartGame(begin ?? Time.UtcNow);
            Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        }
        else if (!waits)
        {
            StartAtHome(begin ?? Time.UtcNow);
        }
    }

    public GameRun Game { get; }

    /// <summary>Runs before each start of the game, to set up what differs from most tests.</summary>
    public Action? BeforeStart { get; set; }

    /// <summary>Closes the window, which saves the game, and starts the game again after the given time.</summary>
    /// <param name="user">The account that plays from then on; by default it stays the same.</param>
    /// <param name="isKilled">Whether the program has been killed, so that only what was saved before is there.</param>
    /// <param name="until">The state that the game has to reach; home by default.</param>
    public void CloseAndRestart(TimeSpan later = default, string? user = null, bool isKilled = false, Func<bool>? until = null)
    {
        var now = Time.UtcNow + later;
        if (!isKilled)
            Runtime.Current.Quit();
        if (user is not null)
        {
            GlobalData.LoginUserID = user;
            UserDataPrefs.OnSave();
        }

        Game.Restart();
        TestBundleServices.Install();
        StartGame(now);
        Game.RunUntil(until ?? (static () => HomeArrival.IsHomeReady));
    }

    /// <summary>Starts the game again, as if the program had been killed, and runs it until the condition holds.</summary>
    public void RestartAndRunUntil(Func<bool> until)
    {
        Game.Restart();
        TestBundleServices.Install();
        StartGame(DateTime.UtcNow);
        Game.RunUntil(until);
    }

    public void Dispose() => Game.Dispose();

    private void StartGame(DateTime now)
    {
        (Runtime.Current.Device.UtcNow, Runtime.Current.Device.LocalTimeZone) = (now, TimeZoneInfo.Utc);
        ChooseServer();
        BeforeStart?.Invoke();
        GameStart.Begin();
    }

    private void StartAtHome(DateTime now)
    {
        StartGame(now);
        Game.RunUntilHome();
    }

    private void ChooseServer()
    {
        if (server is null)
            return;
        IpConfig.ChooseServer(IpConfig.LocalServerName);
        (IpConfig.Local.Login!.Port, IpConfig.Local.Gateway!.Port) = (server.Server.HttpAddress.Port, server.Server.SocketAddress.Port);
    }
}
