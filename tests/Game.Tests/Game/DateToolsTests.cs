using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class DateToolsTests : IDisposable
{
    private static readonly DateTime Now = new(2026, 3, 1, 20, 30, 15, DateTimeKind.Utc);
    private static readonly TimeZoneInfo EightHoursAhead = TimeZoneInfo.CreateCustomTimeZone("ahead", TimeSpan.FromHours(8), null, null);

    private readonly GameRun run = new();

    public DateToolsTests() => (Runtime.Current.Device.UtcNow, Runtime.Current.Device.LocalZone) = (Now, EightHoursAhead);

    public void Dispose() => run.Dispose();

    [Fact]
    public void TheGamesDayBeginsAtThePlayersMidnight()
    {
        var midnight = (long)(new DateTime(2026, 3, 2) - new DateTime(1970, 1, 1)).TotalSeconds;
        var now = DateTools.GetCurrentTotalSecond_Long();
        Assert.Equal(28_800, now - DateTools.GetCurrentTotalSecond_UTC());
        Assert.Equal(midnight, DateTools.GetZeroToday(now));
        Assert.Equal(midnight, DateTools.GetNowZero());
        Assert.Equal(midnight + 86_400 + 5 * 3600 + 61, DateTools.GetNowZero(1, 5, 1, 1));
        Assert.Equal(new DateTime(2026, 3, 2, 4, 30, 15), DateTools.StampToDatetime(now, inMilliseconds: false));
        Assert.Equal(now, DateTools.GetNow().ToTimestampLong_Local());
        Assert.Equal(now, Now.ToTimestampLong_Local());
        Assert.Equal((true, false), (DateTools.CheckPassTime(now - 10, 9), DateTools.CheckPassTime(now - 10, 10)));
        Assert.Throws<ArgumentException>(static () => DateTools.GetNow().ToTimestampLong_UTC());
    }

    [Fact]
    public void DurationsAreText()
    {
        var texts = FerroxEntry.GetModule<LangModule>();
        texts.Init([]);
        texts.SetLangData(new() { ["FormatTime_Hour"] = new() { zh_cn = "{0}:{1}:{2}" }, ["FormatTime_Day"] = new() { zh_cn = "{0}d {1}:{2}" } });
        (string Expected, string Actual)[] cases =
        [
            ("1:02:05", DateTools.SetLeftTime(3725)),
            ("25:01:01", DateTools.SetLeftTime(90_061)),
            (" 01:02:05", DateTools.SecondToHours(3725)),
            (" 01:02:05", DateTools.SecondToHours(3725L)),
            (" 25:00:00", DateTools.SecondToHours(90_000)),
            (" 01:00:00", DateTools.SecondToHours(90_000L)),
            (" 00:00:-5", DateTools.SecondToHours(-5)),
            ("0m", DateTools.SecondToHoursWithoutSecond(59)),
            ("1h5m", DateTools.SecondToHoursWithoutSecond(3900)),
            ("25h0m", DateTools.SecondToHoursWithoutSecond(90_000)),
            ("01:02:05", DateTools.FormatToDay(3725)),
            ("1d 00:00", DateTools.FormatToDay(86_400)),
            ("1d 01:01", DateTools.FormatToDay(90_061)),
        ];
        foreach (var (expected, actual) in cases)
            Assert.Equal(expected, actual);
    }
}
