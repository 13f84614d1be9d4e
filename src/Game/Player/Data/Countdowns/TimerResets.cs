namespace Proj_pavik;

/// <summary>Resets daily values as the table "TimerReset" says: at a time of the day, or when the countdown of a feature ends.</summary>
internal static class TimerResets
{
    private const int SecondsPerDay = 86_400;

    private static IEnumerable<TimerReset> ActiveRows => TimerResetDictionary.GetParamList().Where(static row => row.isActive);

    /// <summary>Returns the countdowns that the table needs and that don't exist yet.</summary>
    public static IEnumerable<CDData> CreateMissingCountdowns(Func<string, bool> exists)
        => ActiveRows.Where(row => row.Type == 0 && !exists(row.CountdownKey))
            .Select(static row => new CDData(row.CountdownKey, CountdownManager.GetNextRefreshIntegralDate(row.TimerCount), row.CountdownKey, []));

    /// <summary>Returns the seconds from one end of a countdown to the next: a day or a week. Returns 0 for countdowns that aren't in the table.</summary>
    public static int GetIntervalSeconds(string countdown)
    {
        if (ActiveRows.FirstOrDefault(row => row.Type == 0 && row.CountdownKey == countdown) is not { } row)
            return 0;
        return row.TimerCount.TimerWeek == 0 ? SecondsPerDay : 7 * SecondsPerDay;
    }

    /// <summary>Logs an error if no row of the table resets a daily value. The player could then, for instance, take a daily gift only once.</summary>
    public static void LogIfResetRowMissing(string key)
    {
        var name = key.TrimEnd([.. "0123456789"]);
        if (TimerResetDictionary.isInit && !TimerResetDictionary.GetParamList().Exists(IsForKey))
            Log.Error($"The daily value '{key}' is never reset, because the table {nameof(TimerReset)} has no row for it.");

        // An active row resets only the value that it names. A row that only documents a value also stands for names with a number behind.
        bool IsForKey(TimerReset row) => row.TimerKey == key || (!row.isActive && row.TimerKey == name);
    }

    public static void OnCountdownEnded(string countdown)
    {
        foreach (var row in ActiveRows.Where(row => row.Type is 0 or 1 && row.CountdownKey == countdown))
        {
            try
            {
                Reset(row);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"The game could not reset '{row.TimerKey}'");
            }
        }
    }

    private static void Reset(TimerReset row)
    {
        if (row is { Type: 0, TimerKeyNum: -1 })
            return;
        if (row.TimerKeyNum >= 0)
            DailyDataControl.I.SetData(row.TimerKey, row.TimerKeyNum);
        if (row.TimerMsgKey.Length > 0)
            MsgDispatcher.SendMessage(row.TimerMsgKey);
        if (row.RedDotKey != RedDotType.None)
            RedDotCtr.I.NotifyAll(row.RedDotKey);
    }
}
