/*
 * Checks the server's clock and the remaining times calculated from it. ServerTimeUtil combines a
 * time zone with SessionClock, a function that returns milliseconds in UTC; SetServerTime replaces
 * both, so a test can name a wall-clock time in Shanghai. The remaining times are in milliseconds.
 * One test also changes the device's time zone, and the last sends heartbeats through NetAction to
 * see which times are accepted.
 */
using CommonGameModule;
using CommonGameModule.PbClientMsg;
using CommonGameModule.TimeUtility;
using CommonGameModule.User;
using Ferrox.Net;

namespace Pavik.Game.Tests;

public sealed class ServerTimeTests : IDisposable
{
    private const long MillisecondsPerHour = 3_600_000;

    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Only the exact name "Asia/Shanghai" shifts the time. Another case, another zone or an
    /// unknown name gives offset 0 and doesn't throw.
    /// </summary>
    [Theory]
    [InlineData("Asia/Shanghai", 8)]
    [InlineData("asia/shanghai", 0)]
    [InlineData("Europe/London", 0)]
    [InlineData("Nowhere", 0)]
    public void TheServerTimeUsesTheServersTimeZone(string zone, int offset)
    {
        ServerTimeUtil.SetTimeZoneStartTime(TimeZoneParser.CreateZoneInfo(zone));
        Assert.Equal(TimeSpan.FromHours(offset), ServerTimeUtil.GetServerUtcOffset());
        // No server time has arrived yet, so the clock stands at the Unix epoch and the offset
        // alone is visible.
        Assert.Equal(new DateTime(1970, 1, 1, offset, 0, 0), ServerTimeUtil.GetServerDateTime());
        Assert.Equal(offset > 0, game.LogLines.Any(static line => line.Contains("FindTimeZoneInfo:(UTC+08:00) 北京，重庆，香港特别行政区，乌鲁木齐")));
    }

    /// <summary>
    /// It is 10:30. The next of 0, 12 and 18 is noon, 1.5 hours away; midnight is 13.5 hours away;
    /// 10 has passed, so it means tomorrow, 23.5 hours away. Without hours the result is 0.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 12, 18 }, 1.5)]
    [InlineData(new[] { 0 }, 13.5)]
    [InlineData(new[] { 10 }, 23.5)]
    [InlineData(new int[0], 0)]
    public void TheRemainingTimeRunsToTheNextGivenHour(int[] hours, double remaining)
    {
        SetServerTime(new DateTime(2026, 7, 1, 10, 30, 0));
        Assert.Equal(remaining * MillisecondsPerHour, ServerTimeUtil.GetServerNearHoursRemainTime(hours));
    }

    [Fact]
    public void SummerTimeOfTheDeviceShortensTheRemainingTime()
    {
        // The rule adds one hour from the first of April to the first of October, in each year.
        var summer = TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1),
            TimeZoneInfo.TransitionTime.CreateFixedDateRule(new DateTime(1, 1, 1, 2, 0, 0), 4, 1),
            TimeZoneInfo.TransitionTime.CreateFixedDateRule(new DateTime(1, 1, 1, 3, 0, 0), 10, 1));
        Runtime.Current.Device.LocalTimeZone = TimeZoneInfo.CreateCustomTimeZone("here", TimeSpan.Zero, "here", "here", "here in summer", [summer]);
        SetServerTime(new DateTime(2026, 7, 1, 10, 30, 0));
        // From 10:30 to 12:00 are 1.5 hours, less the hour of the device's summer time, although
        // the server's zone is unchanged. In December the full 1.5 hours remain.
        Assert.Equal(MillisecondsPerHour / 2, ServerTimeUtil.GetServerNearHoursRemainTime([12]));
        SetServerTime(new DateTime(2026, 12, 1, 10, 30, 0));
        Assert.Equal(MillisecondsPerHour * 3 / 2, ServerTimeUtil.GetServerNearHoursRemainTime([12]));
    }

    /// <summary>
    /// At 10:00, 14 hours of the day are left. From Wednesday to Monday that makes 4 days and 14
    /// hours. Asking for the current weekday means the one in a week, 6 days and 14 hours. Sunday
    /// is 7.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 4, 14)]
    [InlineData(1, 3, 6, 14)]
    [InlineData(1, 4, 0, 14)]
    [InlineData(5, 7, 6, 14)]
    [InlineData(5, 1, 0, 14)]
    public void AWeekBeginsOnMonday(int dayOfJuly, int weekDay, int days, int hours)
    {
        // The first of that July is a Wednesday.
        SetServerTime(new DateTime(2026, 7, dayOfJuly, 10, 0, 0));
        Assert.Equal((days * 24 + hours) * MillisecondsPerHour, ServerTimeUtil.GetServerRefreshWeekDayRemainTime(weekDay));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(long.MaxValue)]
    public void AnInvalidTimeInAHeartbeatIsIgnored(long time)
    {
        const long Before = 1_700_000_000_123;
        var replies = new NetAction();
        replies.InitAction();
        foreach (var told in new[] { Before, time })
            replies.actionList[101](new Message(101, 0, new SC_SYS_HEARTBEAT { ServerTime = told }, null));
        // The valid time comes first. Had the second one replaced it, the result would be far
        // outside this range; the minute above it allows for the clock running on.
        Assert.InRange(UserControl.I.ServerTime, Before, Before + 60_000);
    }

    private static void SetServerTime(DateTime time)
    {
        ServerTimeUtil.SetTimeZoneStartTime(TimeZoneParser.CreateZoneInfo("Asia/Shanghai"));
        // The given time is Shanghai's, eight hours ahead of UTC, so 10:30 has to become 02:30.
        ServerTimeUtil.SessionClock = () => (long)(time - DateTime.UnixEpoch).TotalMilliseconds - 8 * MillisecondsPerHour;
    }
}
