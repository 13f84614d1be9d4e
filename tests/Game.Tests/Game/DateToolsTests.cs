/*
 * Checks DateTools with a fixed device clock and a time zone eight hours ahead of UTC, both set in
 * the constructor. At 20:30:15 UTC the player's clock already shows 04:30:15 of the next day, so
 * mixing up the two days shows at once. The formatting test loads its own language texts first, as
 * the results are built from them.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class DateToolsTests : IDisposable
{
    private static readonly DateTime Now = new(2026, 3, 1, 20, 30, 15, DateTimeKind.Utc);
    private static readonly TimeZoneInfo UtcPlusEightTimeZone = TimeZoneInfo.CreateCustomTimeZone("ahead", TimeSpan.FromHours(8), null, null);

    private readonly GameRun game = new();

    public DateToolsTests() => (Runtime.Current.Device.UtcNow, Runtime.Current.Device.LocalTimeZone) = (Now, UtcPlusEightTimeZone);

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheGamesDayBeginsAtThePlayersMidnight()
    {
        var midnight = (long)(new DateTime(2026, 3, 2) - new DateTime(1970, 1, 1)).TotalSeconds;
        var now = DateTools.GetCurrentTotalSecond_Long();
        // Local timestamps count the player's wall clock as seconds since 1970, so they are 8 *
        // 3600 ahead of the UTC ones.
        Assert.Equal(28_800, now - DateTools.GetCurrentTotalSecond_UTC());
        Assert.Equal(midnight, DateTools.GetZeroToday(now));
        Assert.Equal(midnight, DateTools.GetNowZero());
        // The arguments add 1 day, 5 hours, 1 minute and 1 second to midnight.
        Assert.Equal(midnight + 86_400 + 5 * 3600 + 61, DateTools.GetNowZero(1, 5, 1, 1));
        Assert.Equal(new DateTime(2026, 3, 2, 4, 30, 15), DateTools.StampToDatetime(now, inMilliseconds: false));
        Assert.Equal(now, DateTools.GetNow().ToTimestampLong_Local());
        Assert.Equal(now, Now.ToTimestampLong_Local());
        // The time must be exceeded: 10 seconds have passed, which is more than 9 but not more
        // than 10.
        Assert.Equal((true, false), (DateTools.CheckPassTime(now - 10, 9), DateTools.CheckPassTime(now - 10, 10)));
        Assert.Throws<ArgumentException>(static () => DateTools.GetNow().ToTimestampLong_UTC());
    }

    [Fact]
    public void DurationsAreFormattedAsText()
    {
        var texts = FerroxEntry.GetModule<LangModule>();
        texts.Init([]);
        texts.SetLangData(new()
        {
            ["FormatTime_Day"] = new() { zh_cn = "{0} d {1} h" },
            ["FormatTime_Days"] = new() { zh_cn = "{0} d" },
            ["FormatTime_HoursMinutes"] = new() { zh_cn = "{0} 小时 {1} 分" },
            ["FormatTime_Hours"] = new() { zh_cn = "{0} 小时" },
            ["FormatTime_Minutes"] = new() { zh_cn = "{0} 分钟" },
        });
        (long Seconds, string Full, string Short, string WithoutSeconds)[] cases =
        [
            (0, "00:00:00", "0:00:00", "0 分钟"),
            (59, "00:00:59", "0:00:59", "0 分钟"),
            (3905, "01:05:05", "1:05:05", "1 小时 5 分"),
            (7200, "02:00:00", "2:00:00", "2 小时"),
            (86_399, "23:59:59", "23:59:59", "23 小时 59 分"),
            (86_400, "1 d", "1 d", "1 d"),
            (957_599, "11 d 1 h", "11 d 1 h", "11 d 1 h"),
        ];
        // Leftovers are dropped, not rounded: 957,599 seconds are 11 days and 1:59:59, shown as
        // "11 d 1 h". At exactly 86,400 the clock form changes to days, and zero hours are left
        // out.
        foreach (var (seconds, full, brief, withoutSeconds) in cases)
            Assert.Equal(
                (full, brief, withoutSeconds),
                (DateTools.FormatToDay(seconds), DateTools.SetLeftTime(seconds), DateTools.SecondToHoursWithoutSecond(seconds)));
    }
}
