/*
 * Plays whole missions with simulated pilots and checks that they can be survived and keep to
 * their limits. Most tests hand a flight function to AssertFairFlights, which calls it with rising
 * seeds and judges the comparison that it returns. PlayBattle flies one battle frame by frame and
 * goes home again, because all flights of a case share one player and one running game. The beam
 * test skips this path and drives a bot directly against chosen weapons.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Tests that battles are fair, with a bot that sees and steers like a person. `gallery` shows the same battles with its measurements.</summary>
public sealed class FairnessTests : IDisposable
{
    private const int SingleEnemyTeamId = 30211;

    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Two flights must pass without a single hit. No other pilots fly here, so the comparison
    /// holds only the bot's report.
    /// </summary>
    [Theory]
    [InlineData(1001)]
    [InlineData(1005)]
    [InlineData(1008)]
    [InlineData(1010)]
    [InlineData(2005)]
    [InlineData(2008)]
    [InlineData(2010)]
    [InlineData(3005)]
    [InlineData(3008)]
    [InlineData(3010)]
    public void ABotCanFlyMissionsWithoutBeingHit(int mission) => AssertFairFlights(2, seed =>
    {
        var report = PlayBattle(mission, seed);
        return (report.HitTimeTexts.Count == 0, new PilotComparison(report, null, null));
    });

    /// <summary>
    /// Hits are allowed here. PilotComparison flies the same mission and seed with the pilots it
    /// chooses, and only its broken rules count.
    /// </summary>
    [Theory]
    [InlineData(1002)]
    [InlineData(1009)]
    [InlineData(1105)]
    [InlineData(1201)]
    [InlineData(1207)]
    [InlineData(2004)]
    [InlineData(2110)]
    [InlineData(2204)]
    [InlineData(3003)]
    [InlineData(3208)]
    public void MissionsStayWithinTheirLimitsForLengthAndDifficulty(int mission)
        => AssertFairFlights(1, seed => (true, PilotComparison.Run(MissionDictionary.GetParam(mission)!, choose => PlayBattle(mission, seed, choose))));

    [Theory]
    [InlineData(1002)]
    [InlineData(1003)]
    public void APlayerWhoNeverDodgesUsuallyWinsTheFirstMissions(int mission)
        => Assert.InRange(Enumerable.Range(1, 3).Count(seed => PlayBattle(mission, (uint)seed, static eyes => new ChasingPilot(eyes)).IsWon), 2, 3);

    [Theory]
    [InlineData(800051, 800052)]
    [InlineData(800053, 800054)]
    [InlineData(800055)]
    [InlineData(800056)]
    [InlineData(800057)]
    [InlineData(800058)]
    [InlineData(800063, 800064)]
    public void ABotCanDodgeAllBeamWeapons(params int[] weapons)
    {
        var (bot, hits, frame) = (new Bot(new DelayedVision()), new List<int>(), 0);
        // The weapons must be chosen before the battle starts. A case with two numbers gives both
        // weapons to the same team.
        TestBattle.ChooseEnemyTeam(SingleEnemyTeamId, weapons);
        HomeControl.I.EnterBattle(1001, [], BattleMode.TestMode);
        player.Game.RunUntil(static () => Stage_EnemyControl.GetAliveEnemy().Count > 0);
        // Hits are stored as frame numbers, so a failure shows when the bot was struck during the
        // 12 seconds.
        MsgDispatcher.AddEventListener(MyGlobalEventType.Player_BeAttack, _ => hits.Add(frame));
        for (; frame < 12 * 60; frame++)
            RunFrame(bot.GetNextInput());
        Assert.Empty(hits);
    }

    // One flight may fail if another one succeeds in its place. Flights depend on random numbers, and after any change to the game they draw others.
    private void AssertFairFlights(int needed, Func<uint, (bool IsUnharmed, PilotComparison Trial)> fly)
    {
        var faults = new List<string>();
        for (var (seed, fair) = (1u, 0); fair < needed; seed++)
        {
            var (isUnharmed, comparison) = fly(seed);
            if (isUnharmed && !comparison.BrokenRules.Any())
            {
                fair++;
                continue;
            }

            faults.Add($"Seed {seed}: {string.Join(", ", comparison.BrokenRules)}\n{comparison.BotReport}");
            // The second fault ends the test at once and shows both reports. After a single fault
            // one more fair flight is needed: with 2 needed and seed 1 failing, seeds 2, 3 and 4
            // must all be fair.
            Assert.True(faults.Count == 1, string.Join('\n', faults));
            needed++;
        }

        Assert.Empty(player.Game.Errors);
    }

    private BattleReport PlayBattle(int mission, uint seed, Func<DelayedVision, Pilot>? choose = null)
    {
        var battle = new BotBattle(MissionDictionary.GetParam(mission)!, seed, choose);
        while (battle.PlayFrame(RunFrame)) { }
        // The next flight starts from home, so the battle has to be left before the report is
        // returned.
        battle.ReturnHome(RunFrame);
        return battle.Report;
    }

    private void RunFrame(InputEvent[] input) => player.Game.RunFrames(1, input);
}
