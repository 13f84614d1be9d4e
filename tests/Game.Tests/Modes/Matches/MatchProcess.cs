/*
 * Turns the test assembly into a game if an environment variable asks for it. The module
 * initializer reads the arguments, StartGame logs in to the local service, and Play flies the
 * match with a bot and then idles in the lobby. From the start of Play, every thirtieth frame
 * writes a report to the standard output and blocks until an order comes through the standard
 * input, so the test sets the pace. The static fields carry what happened between reports into the
 * next one.
 */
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
    public const string EnvironmentVariableName = "PAVIK_MATCH";

    /// <summary>Closes the connection, which is opened again at once.</summary>
    public const string CutConnectionCommand = "cut";

    /// <summary>Lets the game receive what the other player has sent in the last turn, before its own turn begins.</summary>
    public const string ReceiveMessagesCommand = "listen";

    /// <summary>Closes the window.</summary>
    public const string CloseWindowCommand = "close";

    /// <summary>The beginning of lines that are reports, to tell them from the game's log.</summary>
    public const string ReportPrefix = "match: ";

    /// <summary>
    /// Half a second at 60 frames per second. TwoGamesTests moves the service's clock by the same
    /// time per turn, so both values must change together.
    /// </summary>
    private const int FramesPerTurn = 30;
    private const int MissionId = 301;
    private const int MaxWaitMilliseconds = 300;

    /// <summary>
    /// These can be static without a reset, because a process plays only one match.
    /// </summary>
    private static bool isCheating;
    private static bool isBackInLobby;
    private static int connectionCount;

    private static PvpMatchControl PvpMatchControl => PvpMatchControl.I;

    /// <summary>
    /// The runtime calls this before other code of the assembly runs, so the game takes over before
    /// any test can start. Without the variable it returns at once, and testing goes on as usual.
    /// </summary>
    [ModuleInitializer]
    internal static void PlayInsteadOfTestingIfRequested()
    {
        // Needs exactly five parts divided by single spaces, in the order in which MatchPlayer
        // writes them, so a name must not contain a space. A missing variable doesn't match
        // either.
        if (Environment.GetEnvironmentVariable(EnvironmentVariableName)?.Split(' ') is not [var name, var http, var socket, var seconds, var lying])
            return;
        try
        {
            using var run = GameRun.CreateWithContent();
            isCheating = bool.Parse(lying);
            StartGame(run, name, ParseNumber(http), ParseNumber(socket));
            // The first letter of the name is the bot's seed: "ann" gives 97 and "bob" 98, so the
            // two bots get different seeds, but the same ones in every run.
            Play(run, (uint)name[0], ParseNumber(seconds));
        }
        catch (Exception failure) when (failure is not EndOfStreamException)
        {
            // Goes to the error output, since the test reads the standard output. The closed input
            // isn't handled here, because it only means that the test is gone.
            Console.Error.WriteLine($"{name}: {failure}");
            Environment.Exit(1);
        }

        Environment.Exit(0);
    }

    private static int ParseNumber(string number) => int.Parse(number, CultureInfo.InvariantCulture);

    private static void StartGame(GameRun run, string name, int http, int socket)
    {
        // The user must be saved and the ports must be set before GameStart.Begin, which starts
        // the login.
        GlobalData.LoginUserID = name;
        UserDataPrefs.OnSave();
        (Runtime.Current.Device.UtcNow, Runtime.Current.Device.LocalTimeZone) = (DateTime.UtcNow, TimeZoneInfo.Utc);
        IpConfig.ChooseServer(IpConfig.LocalServerName);
        (IpConfig.Local.Login!.Port, IpConfig.Local.Gateway!.Port) = (http, socket);
        // Listens before the game starts, so that the first connection counts too. After one cut
        // the number is therefore 2.
        CommonMsgDispatcher.AddEventListener("CommonGameModule_DirectConnected", static _ => connectionCount++);
        GameStart.Begin();
        run.RunUntilHome();
        UserDataManager.Instance.UserNickName = name;
        // Passes the missions that lock the two screens, as a new player couldn't open them by
        // clicks.
        foreach (var screen in (UIEnum[])[UIEnum.BetaModeUI, UIEnum.PvpMainUI])
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(screen))!);
        // The connection needs real time and not only frames, so each round sleeps for a moment.
        for (var i = 0; !PvpMatchControl.IsConnect && i < 10_000; i++)
        {
            run.RunFrames();
            Thread.Sleep(1);
        }
    }

    private static void Play(GameRun run, uint seed, int seconds)
    {
        var frames = 0;
        // Added only now, so the start of the game takes no turns, but the search for an opponent
        // does. While the handler waits for an order, the whole game stands still.
        UpdateManager.AddHandle(() =>
        {
            frames++;
            if (frames % FramesPerTurn == 0)
                ReportAndExecuteCommand(run);
        });
        var battle = new BotBattle(MissionDictionary.GetParam(MissionId)!, seed, enter: () => EnterMatch(run));
        run.RunUntil(static () => PvpMatchControl.BattleState == PvpMatchControl.PvpBattleState.Gameing);
        // Can only shorten the battle: a longer time than the game's own limit has no effect.
        StageConstData.DeadTime = Math.Min(StageConstData.DeadTime, seconds);
        // The body is empty because PlayFrame runs the frame itself through the callback, and
        // returns false when the battle is over.
        while (battle.PlayFrame(input => run.RunFrames(1, input)))
        {
        }

        run.Press<PvpSettlementUI>("Btn_next");
        // The result leads either to a reward or straight to the lobby, so the button is pressed
        // only if the reward window is there.
        run.RunUntil(static () => WindowActions.FindWindow<PvpSettleRewardUI>() is not null || WindowActions.FindWindow<PvpMainUI>() is not null);
        if (WindowActions.FindWindow<PvpSettleRewardUI>() is not null)
            run.Press<PvpSettleRewardUI>("Btn_Obtain");
        run.RunUntil(static () => WindowActions.FindWindow<PvpMainUI>() is not null);
        isBackInLobby = true;
        // Goes on taking turns until the test ends this process.
        while (true)
            run.RunFrames();
    }

    private static void EnterMatch(GameRun run)
    {
        WindowActions.FindWindow<UserStateUI>()!.SwitchBtnList(true);
        run.PressEntryInGroup("btn_vipEnterItem", "btn_MultiPlayer");
        run.Press<BetaModeUI>("Btn_PVP");
        if (isCheating)
            MatchCheater.SearchWithForgedData(UserDataManager.Instance.UserNickName);
        else
            run.Press<PvpMainUI>("Btn_play");
    }

    // Reports the state of the match to the test, and waits for the next order.
    private static void ReportAndExecuteCommand(GameRun run)
    {
        // Sent before the report in each turn of the battle: ten rounds of six events, so 60
        // messages.
        if (isCheating && PvpMatchControl.IsOnGaming)
            MatchCheater.SendForgedEvents();
        var info = WindowActions.FindWindow<PvpMatchInfoUI>();
        // Must stay a single line, because MatchPlayer reads line by line and takes what follows
        // the prefix as the whole report. Before the battle the window and the ship may be
        // missing, which gives empty texts and a health of 0.
        Console.WriteLine(ReportPrefix + JsonFieldSerializer.Write(new MatchReport
        {
            IsInBattle = PvpMatchControl.BattleState == PvpMatchControl.PvpBattleState.Gameing,
            IsBackInLobby = isBackInLobby,
            IsOpponentRobot = PvpMatchControl.IsRobot,
            ConnectionCount = connectionCount,
            Result = PvpMatchControl.LastGameWinIsWin,
            Score = PvpMatchControl.CurScore,
            KillCount = StageConstData.KillEnemyCount,
            OpponentScore = PvpMatchControl.EnemyScore,
            HealthPercent = StageDataManager.RuntimePlayer?.GetHPPer() ?? 0,
            OpponentHealthText = info?.Get<Text>("Text_hpRight").Content ?? "",
            OpponentName = info?.Get<Text>("Text_nameRight").Content ?? "",
            EnemyTeamIds = string.Join(' ', Enumerable.Range(0, 20)
                .SelectMany(static wave => PvpMatchControl.GetChildWaveByIndex(wave)?.ChildWaves ?? [])
                .Select(static team => team.EnemyTeamID)),
            Errors = run.Errors,
        }));
        // Blocks until the test writes its next line. Null means that the input was closed, so
        // nobody leads this game any more.
        if (Console.ReadLine() is not { } order)
            throw new EndOfStreamException();
        // An empty order matches none of these and just lets the next turn begin.
        if (order == CutConnectionCommand)
            UserControl.I.netManager!.Close("test", reconnect: true);
        else if (order == ReceiveMessagesCommand)
            ReceiveMessages();
        else if (order == CloseWindowCommand)
            Runtime.Current.Quit();
    }

    // Turns take only milliseconds of real time, so on a busy machine the service could seem silent for longer than a match waits. So it gets time here.
    private static void ReceiveMessages()
    {
        // The countdown falls while nothing arrives, so a value above this one shows that a
        // message has come. Otherwise the wait ends after 300 rounds, or as soon as the match or
        // the connection is over.
        var untold = PvpMatchControl.NotRecivedMsgCountdown;
        for (var i = 0; i < MaxWaitMilliseconds && IsStillWaiting(); i++)
        {
            Thread.Sleep(1);
            // Has to be called by hand, since no frame runs during the wait.
            UserControl.I.netManager!.update(0);
        }

        bool IsStillWaiting() => PvpMatchControl.IsOnGaming && PvpMatchControl.IsConnect && PvpMatchControl.NotRecivedMsgCountdown <= untold;
    }
}
