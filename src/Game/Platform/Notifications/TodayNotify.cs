namespace Proj_pavik.Notify;

/// <summary>A reminder at a set time of the day, from the next day on, or from the same day on if the player leaves before dawn.</summary>
public sealed class TodayNotify(AppNotifyConfig config) : NotifyBase(config)
{
    private const int DayStartHour = 5;
    private const int HoursPerDay = 24;
    private const int SixDaysInHours = 6 * HoursPerDay;
    private const int HoursPerWeek = 7 * HoursPerDay;

    protected override int? GetDelaySeconds(DateTime setTime, int waitTime)
    {
        if (Time.LocalNow.Hour < DayStartHour || waitTime is HoursPerWeek or 2 * HoursPerWeek)
            return SecondsUntil(setTime.AddHours(waitTime));
        // From dawn on, reminders come a day later. The one after six days gets no time, because it would come with the one after a week.
        return waitTime == SixDaysInHours ? null : SecondsUntil(setTime.AddHours(waitTime + HoursPerDay));
    }
}
