/*
 * Checks how TimeHelper turns numbers into texts and dates and how its delayed calls follow the
 * game's clock. Timestamps count from eight o'clock on 1 January 1970, and the tests for
 * notifications and delays rely on the Time of the active GameRun.
 */
namespace Pavik.Game.Tests;

public sealed class TimeHelperTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The clock form lets hours run past 24, while the letter form changes to days at 86400 and
    /// then drops the seconds. 90061 is 86400 + 3600 + 60 + 1, so it gives 25:01:01 and 1d01h01m.
    /// </summary>
    [Theory]
    [InlineData(59, "0:00:59", "00h00m59s")]
    [InlineData(3725, "1:02:05", "01h02m05s")]
    [InlineData(86399, "23:59:59", "23h59m59s")]
    [InlineData(86400, "24:00:00", "1d00h00m")]
    [InlineData(90061, "25:01:01", "1d01h01m")]
    public void DurationsAsText(int seconds, string clock, string letters)
        => Assert.Equal((clock, letters), (TimeHelper.ToHHMMSS(seconds), TimeHelper.ToDDHHMMSS(seconds)));

    /// <summary>
    /// The minutes appear from 60000 on, and the seconds are then padded to two digits.
    /// </summary>
    [Theory]
    [InlineData(5042, "5.042")]
    [InlineData(59999, "59.999")]
    [InlineData(60000, "1:00.000")]
    [InlineData(65042, "1:05.042")]
    public void MillisecondsAsText(int milliseconds, string text) => Assert.Equal(text, TimeHelper.MSecondToString(milliseconds));

    [Fact]
    public void TimestampsStartAtEightOClockOn1January1970()
    {
        Assert.Equal(10, TimeHelper.ToTimestamp(new DateTime(1970, 1, 1, 8, 0, 10)));
        Assert.Equal(new DateTime(1970, 1, 1, 8, 0, 10), TimeHelper.ToDateTime(10));
        // The type of the argument decides the unit: an int counts seconds and a long
        // milliseconds.
        Assert.Equal(TimeHelper.ToDateTime(10), TimeHelper.ToDateTime(10_000L));
        Assert.Equal("Thursday, January 1, 1970", TimeHelper.ToDateTimeString(10));
        Assert.Equal("Thursday, January 1, 1970 8:00:10 AM", TimeHelper.ToLongTimeString(10));
        Assert.Equal([1, 1, 1, 1], TimeHelper.ToDDHHMMSSByArray(90061));
    }

    [Fact]
    public void NotificationTimesAreCountedFromNow()
    {
        // The arguments of -1 add nothing, which leaves two hours from now.
        Assert.Equal(TimeHelper.ToSDKNotificationformat(Time.LocalNow.AddHours(2)), TimeHelper.ToSDKNotificationData(-1, 2, -1, 0));
        // The day is relative to today, but the time of day is taken as given.
        Assert.Equal($"{Time.LocalNow.AddDays(1):yyyy-MM-dd} 20:30", TimeHelper.ToSDKNotificationFixedData(1, 20, 30, 0));
    }

    [Fact]
    public void ADelayedCallWaitsWhileTheGameIsPaused()
    {
        var calls = 0;
        TimeHelper.Delay(0.5f, () => calls++);
        // At scale 0 the frames go by without using up the half second, so the call is still due
        // afterwards.
        Time.Scale = 0;
        game.RunFrames(60);
        Assert.Equal(0, calls);
        Time.Scale = 1;
        game.RunFrames(60);
        Assert.Equal(1, calls);
    }
}
