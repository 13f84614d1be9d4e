using Pavik.LocalService.Tests;

namespace Pavik.Game.Tests;

public sealed class MonthTests
{
    [Fact]
    public async Task AMonthHasSomethingForEachDay()
    {
        var clock = new StoppedClock(DateTimeOffset.UtcNow);
        await using var service = await TestService.Start(settings => settings with { ShippedFolder = AppContext.BaseDirectory, Clock = clock });
        using var life = new MonthLife(service, clock);
        foreach (var sitting in MonthCalendar.Sittings.TakeWhile(sitting => sitting.Day <= int.Parse(Environment.GetEnvironmentVariable("DAYS") ?? "30")))
        {
            life.Play(sitting);
            File.WriteAllLines("/tmp/month-diary.txt", life.Diary);
        }

        foreach (var day in life.Days)
            life.Diary.Add($"DAY {day.Day}: taken {day.Taken}, power {day.Power}, opened {string.Join(' ', day.Opened)}, modes {string.Join(' ', day.Modes)}, wants {string.Join("; ", day.Wants)}");
        File.WriteAllLines("/tmp/month-diary.txt", life.Diary);
        Assert.Empty(life.Errors);
        Assert.Empty(life.Complaints);
    }
}
