namespace Pavik.Game.Tests;

/// <summary>The times at which the simulated player plays: mornings and evenings of thirty days in spring.</summary>
internal static class MonthCalendar
{
    public const int DayCount = 30;

    private const int FirstDayAway = 17, LastDayAway = 18;
    private const int OfflineDay = 10;

    private static readonly DateTime FirstDay = new(2026, 3, 2);

    // In this night summer time begins: the clock jumps from two to three while the player is playing.
    private static readonly DateTime ClockChangeDay = new(2026, 3, 29);
    private static readonly DateTime BeforeClockChange = ClockChangeDay.AddMinutes(118);

    /// <summary>A time zone in which summer time begins on the last Sunday of March.</summary>
    public static TimeZoneInfo LocalTimeZone { get; } = TimeZoneInfo.CreateCustomTimeZone("Spring", TimeSpan.FromHours(1), "Spring", "Winter", "Summer",
    [
        TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1),
            TimeZoneInfo.TransitionTime.CreateFloatingDateRule(new DateTime(1, 1, 1, 2, 0, 0), 3, 5, DayOfWeek.Sunday),
            TimeZoneInfo.TransitionTime.CreateFloatingDateRule(new DateTime(1, 1, 1, 3, 0, 0), 10, 5, DayOfWeek.Sunday)),
    ]);

    public static IEnumerable<PlaySession> PlaySessions
        => from day in Enumerable.Range(1, DayCount)
           where day is < FirstDayAway or > LastDayAway
           let date = FirstDay.AddDays(day - 1)
           let morning = date == ClockChangeDay ? BeforeClockChange : date.AddHours(8)
           from time in (DateTime[])[morning, date.AddHours(20.5)]
           select new PlaySession(day, TimeZoneInfo.ConvertTimeToUtc(time, LocalTimeZone), time == morning, day != OfflineDay);
}
