/*
 * Checks that a new day is counted once per return, also after the device clock was ahead. The
 * tests start a player run, close and restart it with the clock shifted by a number of days, and
 * append two day counters to a shared list after each start. The whole list is compared at the
 * end, so the order of the restarts matters.
 */
using Pavik.LocalService.Tests;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class NewDayTests
{
    private readonly List<(int Resets, int LoginDays)> resetAndLoginCounts = [];

    [Fact]
    public void ANewDayBeginsOnceAndAfterAllFeaturesAreReady()
    {
        using var player = new PlayerRun();
        var all = (IControl[])typeof(PavikMainControl).Assembly.GetType("Proj_pavik.LogicControllers")!.GetProperty("All")!.GetValue(null)!;
        // The controllers stand in the list in starting order. Those behind CountdownControl must
        // have no public InitAfterLogin, or they would get ready only after the day was reported.
        var laterThanResets = all.SkipWhile(static one => one is not CountdownControl).Skip(1);
        Assert.DoesNotContain(laterThanResets, static one => one.GetType().GetMethod("InitAfterLogin") is not null);

        // Everything that counts new days must be ready before a new day is reported.
        RecordResetAndLoginCounts();
        foreach (var days in (int[])[0, 1, 3])
            ReturnAfterDays(player, days);
        // The first pair is from the first start. A return on the same day adds nothing, and three
        // days away count as one new day, so the last pair is 3 and not 5.
        Assert.Equal([(1, 1), (1, 1), (2, 2), (3, 3)], resetAndLoginCounts);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public async Task NewDaysAreCountedAgainAfterAClockThatWasAhead()
    {
        const int TenYears = 3650;
        await using var service = await TestService.Start();
        using var player = new PlayerRun(DateTime.UtcNow.Date.AddDays(TenYears).AddHours(12), server: service);
        RecordResetAndLoginCounts();
        // The player has already had one new day while the clock was ahead, so the day on which the clock is right again brings no other.
        foreach (var days in (int[])[-TenYears, 0, 1, 1])
            ReturnAfterDays(player, days);
        Assert.Equal([(1, 1), (1, 1), (1, 1), (2, 2), (3, 3)], resetAndLoginCounts);
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public async Task FirstWeekAndSeasonsWorkAfterAClockThatWasAhead()
    {
        const int Year = 365;
        await using var service = await TestService.Start();
        using var player = new PlayerRun(DateTime.UtcNow.Date.AddDays(Year).AddHours(12), server: service);
        // Stores a season mark while the clock is a year ahead, so that the restart below finds a
        // mark in the future.
        PvpSeason.GrantSeasonRewardIfDue(ServerControl.GetServerTime());
        player.CloseAndRestart(TimeSpan.FromDays(-Year));
        var now = ServerControl.GetServerTime();
        // Sign-in must begin at day 1 and be possible now, and the pass may end at most 14 days,
        // or 1,209,600 seconds, from now instead of next year.
        Assert.Equal(
            (1, true, true),
            (SevenDailySignControl.I.GetNowSignDay(), SevenDailySignControl.I.CheckSign(), PassCheckControl.I.EndTime - now <= 14 * 86_400));
        // Both times must fall into the same season, which shows that the future mark was brought
        // back to the present.
        Assert.Equal(PvpSeason.CalcSeasonEnd(now), PvpSeason.CalcSeasonEnd(PvpMatchControl.I.GetPvpSeasonRewardGet()));
    }

    private void ReturnAfterDays(PlayerRun player, int days)
    {
        player.CloseAndRestart(TimeSpan.FromDays(days));
        RecordResetAndLoginCounts();
    }

    private void RecordResetAndLoginCounts()
        => resetAndLoginCounts.Add((PlayDataControl.I.GetData("A_DailyLoginGame"), DailyDataControl.I.GetData(StrConst.loginDay)));
}
