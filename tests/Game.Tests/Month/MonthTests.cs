using Pavik.LocalService.Tests;
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Tests thirty days of a player who follows everything on the screen that asks for a tap. The service is the one that comes with the game.</summary>
public sealed class MonthTests
{
    private const int FirstDayWithScreenLimit = 3;
    private const int MaxNewScreensPerDay = 5;
    private const int MaxLargeRewardWindows = 12;
    private const int MaxDaysWithoutNewScreen = 14;

    // All modes except those that open only by chance.
    private static readonly BattleMode[] ExpectedModes =
    [
        BattleMode.LevelMode, BattleMode.BossChallenge, BattleMode.Interminable, BattleMode.InfinityMode, BattleMode.NewInfinity,
        BattleMode.Pvp, BattleMode.SurPvp, BattleMode.RS_Gold, BattleMode.RS_Equip, BattleMode.RS_Maze,
    ];

    /// <summary>The seeds of the months to simulate. The variable MONTHS says how many months there are; by default it is one.</summary>
    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, int.Parse(Environment.GetEnvironmentVariable("MONTHS") ?? "1"))];

    [Theory]
    [MemberData(nameof(Seeds))]
    public async Task EveryDayOfAMonthBringsRewardsAndMorePower(int luck)
    {
        var clock = new StoppedClock(DateTimeOffset.UtcNow);
        await using var service = await TestService.Start(settings => settings with { ShippedFolder = AppContext.BaseDirectory, Clock = clock });
        using var life = new MonthSimulation(service, clock, luck);
        foreach (var sitting in MonthCalendar.PlaySessions)
            life.Play(sitting);

        var faults = life.Errors.Concat(life.DayReports.SelectMany(FindComplaints)).ToList();
        // New screens must not open too many days apart. They are not counted by weeks, because by chance a screen may open a day early, in the week before.
        int[] news = [0, .. life.DayReports.Where(static day => day.NewlyUnlockedScreens.Count > 0).Select(static day => day.Day), MonthCalendar.DayCount + 1];
        faults.AddRange(news.Zip(news[1..])
            .Where(static days => days.Second - days.First > MaxDaysWithoutNewScreen)
            .Select(static days => $"Between the days {days.First} and {days.Second} nothing opens."));
        faults.AddRange(ExpectedModes.Except(life.DayReports.SelectMany(static day => day.FlownModes)).Select(static mode => $"{mode} was never flown."));
        var diary = Path.Combine(AppContext.BaseDirectory, $"Month{luck}.txt");
        File.WriteAllLines(diary, life.Diary);
        Assert.True(faults.Count == 0, $"{string.Join('\n', faults)}\nAll that was done stands in {diary}.");
        Assert.Equal(ProgramKillSchedule.PlannedKillCount, life.ForcedExitCount);
    }

    private static IEnumerable<string> FindComplaints(DayReport day)
    {
        foreach (var want in day.Complaints)
            yield return $"Day {day.Day}: {want}.";
        if (day.TakenRewardCount == 0)
            yield return $"Day {day.Day} has nothing to take.";
        if (day.MostHomeBadges.Count > HomeBadges.MaxBadgeCount)
            yield return $"Day {day.Day} has {day.MostHomeBadges.Count} badges at home: {string.Join(", ", day.MostHomeBadges)}.";
        if (day.Power.After <= day.Power.Before)
            yield return $"Day {day.Day} leaves the player as strong as he was, with a power of {day.Power.After}.";
        if (day.Day == 1 && day.LargeRewardWindowCount > MaxLargeRewardWindows)
            yield return $"The first day has {day.LargeRewardWindowCount} windows of rewards to press away.";
        if (day.Day >= FirstDayWithScreenLimit && day.NewlyUnlockedScreens.Count > MaxNewScreensPerDay)
            yield return $"Day {day.Day} opens too much: {string.Join(", ", day.NewlyUnlockedScreens)}.";
    }
}
