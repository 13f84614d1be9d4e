using Pavik.LocalService.Tests;
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Somebody who plays the whole game, leaves it and comes back: days of a player's life, as fast as the game can start.</summary>
internal sealed class PlayerRun : IDisposable
{
    private readonly TestService? server;

    /// <param name="begin">What the clock on the wall shows at the first start; by default the time of the machine.</param>
    /// <param name="prepare">Comes before the first start, for what is there already.</param>
    /// <param name="server">Where this player logs in; nowhere by default.</param>
    /// <param name="waits">For <see cref="StartAgain"/> to start the game.</param>
    /// <param name="isNew">Begins with the first battle, as everybody does outside of tests.</param>
    /// <param name="isDeveloper">Reads the whole log, and has the console over the game.</param>
    public PlayerRun(DateTime? begin = null, Action? prepare = null, TestService? server = null, bool waits = false, bool isNew = false, bool isDeveloper = false)
    {
        this.server = server;
        Game = GameRun.WithContent();
        Game.Platform.Answers["isDebugVersion"] = isDeveloper;
        prepare?.Invoke();
        if (isNew)
        {
            PavikMainControl.NewPlayersBeginAtHome = false;
            Begin(begin ?? Time.UtcNow);
            Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        }
        else if (!waits)
        {
            ComeHome(begin ?? Time.UtcNow);
        }
    }

    public GameRun Game { get; }

    /// <summary>Comes before each start of the game, for what is another way than in most tests.</summary>
    public Action? BeforeStart { get; set; }

    /// <summary>Closes the window, which saves, and starts the game again so much later.</summary>
    /// <param name="user">Who plays from then on, by the number of the account; nobody else by default.</param>
    /// <param name="isKilled">The program has ended without a word, so only what was saved before is there.</param>
    /// <param name="until">Where the player gets to; home by default.</param>
    public void Return(TimeSpan later = default, string? user = null, bool isKilled = false, Func<bool>? until = null)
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
        TestServices.Install();
        Begin(now);
        Game.FrameUntil(until ?? (static () => Arrival.IsOver));
    }

    /// <summary>Starts the game again, as if the program had ended without a word, and plays until then.</summary>
    public void StartAgain(Func<bool> until)
    {
        Game.Restart();
        TestServices.Install();
        Begin(DateTime.UtcNow);
        Game.FrameUntil(until);
    }

    public void Dispose() => Game.Dispose();

    private void Begin(DateTime now)
    {
        (Runtime.Current.Device.UtcNow, Runtime.Current.Device.LocalZone) = (now, TimeZoneInfo.Utc);
        ChooseServer();
        BeforeStart?.Invoke();
        GameStart.Begin();
    }

    private void ComeHome(DateTime now)
    {
        Begin(now);
        Game.ComeHome();
    }

    private void ChooseServer()
    {
        if (server is null)
            return;
        IpConfig.Choose(IpConfig.OwnMachine);
        (IpConfig.Local.Login!.Port, IpConfig.Local.Gateway!.Port) = (server.Server.HttpAddress.Port, server.Server.SocketAddress.Port);
    }
}
