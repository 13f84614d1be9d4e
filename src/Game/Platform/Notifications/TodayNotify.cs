namespace Proj_pavik.Notify;

/// <summary>Reminds at a time of the day, from tomorrow on unless the player leaves before dawn.</summary>
public sealed class TodayNotify(AppNotifyConfig config) : NotifyBase(config)
{
    private const int Dawn = 5;
    private const int HoursPerDay = 24;
    private const int SixDays = 6 * HoursPerDay;
    private const int Week = 7 * HoursPerDay;

    protected override int? SecondsToWait(DateTime setTime, int waitTime)
    {
        if (Time.LocalNow.Hour < Dawn || waitTime is Week or 2 * Week)
            return SecondsUntil(setTime.AddHours(waitTime));
        // A day later it would come together with that of the week.
        return waitTime == SixDays ? null : SecondsUntil(setTime.AddHours(waitTime + HoursPerDay));
    }
}
