namespace Proj_pavik;

/// <summary>Sets values of the day back when the table "TimerReset" says so: by countdowns of its own, or at the end of a feature's.</summary>
internal static class TimerResets
{
    private const int Day = 86_400;

    private static IEnumerable<TimerReset> Rows => TimerResetDictionary.GetParamList().Where(static row => row.isActive);

    /// <summary>The countdowns that the table wants and nobody has begun.</summary>
    public static IEnumerable<CDData> Missing(Func<string, bool> exists)
        => Rows.Where(row => row.Type == 0 && !exists(row.Countdown))
            .Select(static row => new CDData(row.Countdown, CountdownManager.GetNextRefreshIntegralDate(row.TimerCount), row.Countdown, []));

    /// <summary>Seconds between two ends of a countdown that the table wants; 0 for all others.</summary>
    public static int IntervalOf(string countdown)
        => Rows.FirstOrDefault(row => row.Type == 0 && row.Countdown == countdown) is not { } row ? 0 : row.TimerCount.TimerWeek == 0 ? Day : 7 * Day;

    /// <summary>Names a value of the day that has no row: if nobody sets it back, what was taken once can never be taken again.</summary>
    public static void Demand(string key)
    {
        var name = key.TrimEnd([.. "0123456789"]);
        if (TimerResetDictionary.isInit && !TimerResetDictionary.GetParamList().Exists(row => row.TimerKey == key || row.TimerKey == name))
            Log.Error($"The day's value '{key}' is kept, but has no row in the table {nameof(TimerReset)}, which says when it is set back.");
    }

    public static void OnEnd(string countdown)
    {
        foreach (var row in Rows.Where(row => row.Type is 0 or 1 && row.Countdown == countdown))
        {
            try
            {
                Reset(row);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"the reset of '{row.TimerKey}'");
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
