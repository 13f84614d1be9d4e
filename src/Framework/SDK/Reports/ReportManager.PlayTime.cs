/*
 * Measures the time of the whole game and of its present mode with two timers, which OnFrame
 * drives and OnGamePause halts and continues. StartMineGame starts the first and records the game
 * in the saved data; StartGameModel ends the old mode, stores the new one in AppSetting and
 * restarts the second. Both timers report through the old counters and the new records.
 */
using VexaSDK.NewReport.JsonProperties;

namespace VexaSDK;

/// <content>Reports about how long the game and each of its modes are played.</content>
public sealed partial class ReportManager
{
    private const int MillisecondsPerSecond = 1000;

    /// <summary>
    /// A field initializer cannot use this object, so the callbacks go through Instance.
    /// </summary>
    private readonly Timer gameTimer = new(static (seconds, _) => Instance.NewReportGamePlayTime(seconds));
    private readonly Timer modeTimer = new(static (seconds, _) => Instance.ReportGameModelPlayTime(seconds));

    /// <summary>Reports that the game has begun, and starts to measure its time.</summary>
    public void StartMineGame()
    {
        // Has to come before NewStartMineGame, which reads and changes the loaded data.
        CashDataUtility.LoadCashData();
        OnEvenToOnlyOnce("playpeople", AppSetting.MineGameName);
        NewStartMineGame();
        gameTimer.Start();
    }

    public void StartGameModel(MineGameModel model) => StartGameModel(model.ToString());

    /// <summary>Sets the mode in which the game is played from now on. Later reports contain it. "None" means no mode.</summary>
    public void StartGameModel(string name)
    {
        if (name.Length == 0)
        {
            CLog.Error("切换模式失败，模式名称为空字符串");
            return;
        }

        if (HasGameMode)
        {
            CLog.ReportLog($"离开模式[{AppSetting.mineGameModelName}]");
            // Stopped while AppSetting still names the old mode, because the timer's callback
            // reads the name from there.
            modeTimer.Stop();
        }

        // IsDefined is needed as well, because Enum.TryParse also accepts numbers.
        if (!Enum.IsDefined(typeof(MineGameModel), name) || !Enum.TryParse(name, out MineGameModel model))
        {
            model = MineGameModel.Customize;
            CLog.ReportLog($"不属于正常模式：[{name}]");
        }

        AppSetting.mineGameModel = model;
        // Keeps the given name even if the mode became Customize, so reports show the game's own
        // name for it.
        AppSetting.mineGameModelName = name;
        OnEvenToOnlyOnce("playpeople_" + AppSetting.MineGameName, name);
        var record = GetNewReportJsonData<mode_start>(clear: true);
        record.mode_name = name;
        OnNewEvent(record);
        AdsManager.Instance.GameName = $"{AppSetting.MineGameName},{name}";
        CLog.ReportLog($"开始模式[{name}]");
        if (HasGameMode)
            modeTimer.Start();
    }

    /// <summary>
    /// Compares the name and not the enum, so custom names count as modes too.
    /// </summary>
    private static bool HasGameMode => AppSetting.mineGameModelName != nameof(MineGameModel.None);

    private void NewStartMineGame()
    {
        var first = GetNewReportJsonData<start_first>(clear: true);
        var start = GetNewReportJsonData<start>(clear: true);
        var known = CashDataUtility.SDKGlobalCashData;
        // Read before the next line replaces it with the present game.
        start.game_name_last = known.lastGameName;
        known.lastGameName = start.game_name!;
        if (!known.GameIsplayed.Contains(first.game_name!))
            known.GameIsplayed.Add(first.game_name!);
        // Counts different games: with two others in the list, a new game gives 3, and playing it
        // again leaves 3.
        first.game_total = known.GameIsplayed.Count;
        OnNewEventOnlyOnce(first);
        OnNewEvent(start);
        CashDataUtility.SaveCashData();
    }

    private void NewReportGamePlayTime(int seconds)
    {
        // The old counter takes milliseconds, the record below seconds: 30 seconds are sent as
        // 30000 and as 30.
        ReportGameTimes("playtime", seconds * MillisecondsPerSecond, AppSetting.MineGameName);
        var record = GetNewReportJsonData<gaming>(clear: true);
        record._duration = seconds;
        OnNewEvent(record);
    }

    private void ReportGameModelPlayTime(int seconds)
    {
        var record = GetNewReportJsonData<mode_gaming>(clear: true);
        record.mode_name = AppSetting.mineGameModelName;
        record._duration = seconds;
        OnNewEvent(record);
        ReportGameTimes("playtime_" + AppSetting.MineGameName, seconds * MillisecondsPerSecond, AppSetting.mineGameModelName);
    }
}
