namespace Proj_pavik;

/// <summary>Signing in on seven days.</summary>
[StandIn("events")]
public sealed class SevenDailySignControl : RichControlBase<SevenDailySignControl>
{
    private const long Day = 86_400;
    private const long TurnOfDay = 3601;
    private const long BeginOfDay = 14_400;

    /// <summary>When the day of signing in began to which the time belongs.</summary>
    public static long GetForeTime(long time) => (time / Day - (time % Day < TurnOfDay ? 1 : 0)) * Day + BeginOfDay;

    public void InitSignMissions() { }

    /// <summary>Whether the seven days are still going on.</summary>
    public bool CheckSign() => false;

    /// <summary>Gives what was left when they ended.</summary>
    public void EndTimeReward() { }
}
