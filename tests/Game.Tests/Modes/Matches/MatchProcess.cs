using System.Globalization;
using System.Runtime.CompilerServices;
using CommonGameModule;
using CommonGameModule.User;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace Pavik.Game.Tests;

/// <summary>
/// The program that <see cref="MatchPlayer"/> starts in a process of its own: a whole game that flies one ranked match, half a second for each
/// order that it gets.
/// </summary>
internal static class MatchProcess
{
    public const string Variable = "PAVIK_MATCH";

    /// <summary>Closes the connection, which is opened again at once.</summary>
    public const string CutLine = "cut";

    /// <summary>Lets the game receive what the other player has sent in the last turn, before its own turn begins.</summary>
    public const string Listen = "listen";

    /// <summary>Closes the window.</summary>
    public const string Close = "close";

    /// <summary>The beginning of lines that are reports, to tell them from the game's log.</summary>
    public const string ReportMark = "match: ";

    private const int FramesOfTurn = 30;
    private const int Mission = 301;
    private const int MostMilliseconds = 300;

    private static bool lies;
    private static bool isHome;
    private static int lines;

    private static PvpMatchControl Match => PvpMatchControl.I;

    [ModuleInitializer]
    internal static void PlayInsteadOfTesting()
    {
        if (Environment.GetEnvironmentVariable(Variable)?.Split(' ') is not [var name, var http, var socket, var seconds, var lying])
            return;
        try
        {
            using var run = GameRun.WithContent();
            lies = bool.Parse(lying);
            Begin(run, name, Read(http), Read(socket));
            Play(run, (uint)name[0], Read(seconds));
        }
        catch (Exception failure) when (failure is not EndOfStreamException)
        {
            Console.Error.WriteLine($"{name}: {failure}");
            Environment.Exit(1);
        }

        Environment.Exit(0);
    }

    private static int Read(string number) => int.Parse(number, CultureInfo.InvariantCulture);

    private static void Begin(GameRun run, string name, int http, int socket)
    {
        GlobalData.LoginUserID = name;
        UserDataPrefs.OnSave();
        (Runtime.Current.Device.UtcNow, Runtime.Current.Device.LocalTimeZone) = (DateTime.UtcNow, TimeZoneInfo.Utc);
        IpConfig.Choose(IpConfig.LocalServerName);
        (IpConfig.Local.Login!.Port, IpConfig.Local.Gateway!.Port) = (http, socket);
        CommonMsgDispatcher.AddEventListener("CommonGameModule_DirectConnected", static _ => lines++);
        GameStart.Begin();
        run.ComeHome();
        UserDataManager.Instance.UserNickName = name;
        foreach (var screen in (UIEnum[])[UIEnum.BetaModeUI, UIEnum.PvpMainUI])
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(screen))!);
        for (var i = 0; !Match.IsConnect && i < 10_000; i++)
        {
            run.Frame();
            Thread.Sleep(1);
        }
    }

    private static void Play(GameRun run, uint seed, int seconds)
    {
        var frames = 0;
        UpdateManager.AddHandle(() =>
        {
            frames++;
            if (frames % FramesOfTurn == 0)
                TakeTurn(run);
        });
        var battle = new BotBattle(MissionDictionary.GetParam(Mission)!, seed, enter: () => EnterMatch(run));
        run.FrameUntil(static () => Match.BattleState == PvpMatchControl.PvpBattleState.Gameing);
        StageConstData.DeadTime = Math.Min(StageConstData.DeadTime, seconds);
        while (battle.Continue(input => run.Frame(1, input)))
        {
        }

        run.Press<PvpSettlementUI>("Btn_next");
        run.FrameUntil(static () => WindowHands.Find<PvpSettleRewardUI>() is not null || WindowHands.Find<PvpMainUI>() is not null);
        if (WindowHands.Find<PvpSettleRewardUI>() is not null)
            run.Press<PvpSettleRewardUI>("Btn_Obtain");
        run.FrameUntil(static () => WindowHands.Find<PvpMainUI>() is not null);
        isHome = true;
        // Goes on taking turns until the test ends this process.
        while (true)
            run.Frame();
    }

    private static void EnterMatch(GameRun run)
    {
        WindowHands.Find<UserStateUI>()!.SwitchBtnList(true);
        run.PressInGroup("btn_vipEnterItem", "btn_MultiPlayer");
        run.Press<BetaModeUI>("Btn_PVP");
        if (lies)
            MatchLies.Apply(UserDataManager.Instance.UserNickName);
        else
            run.Press<PvpMainUI>("Btn_play");
    }

    // Reports the state of the match to the test, and waits for the next order.
    private static void TakeTurn(GameRun run)
    {
        if (lies && Match.IsOnGaming)
            MatchLies.Tell();
        var info = WindowHands.Find<PvpMatchInfoUI>();
        Console.WriteLine(ReportMark + JsonFieldSerializer.Write(new MatchReport
        {
            IsFlying = Match.BattleState == PvpMatchControl.PvpBattleState.Gameing,
            IsHome = isHome,
            IsRobot = Match.IsRobot,
            Lines = lines,
            Result = Match.LastGameWinIsWin,
            Score = Match.CurScore,
            Kills = StageConstData.KillEnemyCount,
            OthersScore = Match.EnemyScore,
            Health = StageDataManager.RuntimePlayer?.GetHPPer() ?? 0,
            OthersHealth = info?.Get<Text>("Text_hpRight").Content ?? "",
            Other = info?.Get<Text>("Text_nameRight").Content ?? "",
            Enemies = string.Join(' ', Enumerable.Range(0, 20)
                .SelectMany(static wave => Match.GetChildWaveByIndex(wave)?.ChildWaves ?? [])
                .Select(static team => team.EnemyTeamID)),
            Errors = run.Errors,
        }));
        if (Console.ReadLine() is not { } order)
            throw new EndOfStreamException();
        if (order == CutLine)
            UserControl.I.netManager!.Close("test", reconnect: true);
        else if (order == Listen)
            Hear();
        else if (order == Close)
            Runtime.Current.Quit();
    }

    // Turns take only milliseconds of real time, so on a busy machine the service could seem silent for longer than a match waits. So it gets time here.
    private static void Hear()
    {
        var untold = Match.NotRecivedMsgCountdown;
        for (var i = 0; i < MostMilliseconds && Match.IsOnGaming && Match.IsConnect && Match.NotRecivedMsgCountdown <= untold; i++)
        {
            Thread.Sleep(1);
            UserControl.I.netManager!.update(0);
        }
    }
}
