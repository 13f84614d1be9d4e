using Pavik.LocalService.Tests;
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Tests thirty days of a player who follows everything on the screen that asks for a tap. The service is the one that comes with the game.</summary>
public sealed class MonthTests
{
    private const int FirstCalmDay = 3;
    private const int MostScreensOfDay = 5;
    private const int MostLargeRewards = 12;
    private const int MostDaysToNews = 14;

    // All modes except those that open only by chance.
    private static readonly BattleMode[] Modes =
    [
        BattleMode.LevelMode, BattleMode.BossChallenge, BattleMode.Interminable, BattleMode.InfinityMode, BattleMode.NewInfinity,
        BattleMode.Pvp, BattleMode.SurPvp, BattleMode.RS_Gold, BattleMode.RS_Equip, BattleMode.RS_Maze,
    ];

    /// <summary>The seeds of the months to simulate. The variable MONTHS says how many months there are; by default it is one.</summary>
    public static TheoryData<int> Luck => [.. Enumerable.Range(1, int.Parse(Environment.GetEnvironmentVariable("MONTHS") ?? "1"))];

    [Theory]
    [MemberData(nameof(Luck))]
    public async Task EveryDayOfAMonthBringsRewardsAndMorePower(int luck)
    {
        var clock = new StoppedClock(DateTimeOffset.UtcNow);
        await using var service = await TestService.Start(settings => settings with { ShippedFolder = AppContext.BaseDirectory, Clock = clock });
        using var life = new MonthLife(service, clock, luck);
        foreach (var sitting in MonthCalendar.Sittings)
            life.Play(sitting);

        var faults = life.Faults.Concat(life.Days.SelectMany(FindFaults)).ToList();
        // New screens must not open too many days apart. They are not counted by weeks, because by chance a screen may open a day early, in the week before.
        int[] news = [0, .. life.Days.Where(static day => day.Opened.Count > 0).Select(static day => day.Day), MonthCalendar.Days + 1];
        faults.AddRange(news.Zip(news[1..])
            .Where(static days => days.Second - days.First > MostDaysToNews)
            .Select(static days => $"Between the days {days.First} and {days.Second} nothing opens."));
        faults.AddRange(Modes.Except(life.Days.SelectMany(static day => day.Modes)).Select(static mode => $"{mode} was never flown."));
        var diary = Path.Combine(AppContext.BaseDirectory, $"Month{luck}.txt");
        File.WriteAllLines(diary, life.Diary);
        Assert.True(faults.Count == 0, $"{string.Join('\n', faults)}\nAll that was done stands in {diary}.");
        Assert.Equal(SuddenEnds.All, life.Ends);
    }

    private static IEnumerable<string> FindFaults(DayReport day)
    {
        foreach (var want in day.Wants)
            yield return $"Day {day.Day}: {want}.";
        if (day.Taken == 0)
            yield return $"Day {day.Day} has nothing to take.";
        if (day.Badges.Count > HomeBadges.MaxBadgeCount)
            yield return $"Day {day.Day} has {day.Badges.Count} badges at home: {string.Join(", ", day.Badges)}.";
        if (day.Power.After <= day.Power.Before)
            yield return $"Day {day.Day} leaves the player as strong as he was, with a power of {day.Power.After}.";
        if (day.Day == 1 && day.LargeRewards > MostLargeRewards)
            yield return $"The first day has {day.LargeRewards} windows of rewards to press away.";
        if (day.Day >= FirstCalmDay && day.Opened.Count > MostScreensOfDay)
            yield return $"Day {day.Day} opens too much: {string.Join(", ", day.Opened)}.";
    }
}
