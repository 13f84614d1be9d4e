using Pavik.LocalService.Tests;

namespace Pavik.Game.Tests;

/// <summary>
/// Tests ranked matches between two real games, which are entered by clicks from home. If one game fails on the way, the player of the other one
/// must still come home with a result.
/// </summary>
public sealed class TwoGamesTests : IAsyncLifetime
{
    private const int MaxTurns = 600;
    private const float SecondsPerTurn = 0.5f;

    private readonly ManualClock clock = new();
    private TestService service = null!;
    private MatchPlayer ann = null!;
    private MatchPlayer bob = null!;

    public async ValueTask InitializeAsync() => service = await TestService.Start(settings => settings with { Clock = clock });

    public async ValueTask DisposeAsync()
    {
        ann.Dispose();
        bob.Dispose();
        await service.DisposeAsync();
    }

    [Fact]
    public void BothGamesAgreeOnEnemiesAndWinnerDespiteAReconnect()
    {
        StartMatch(secondsOfMatch: 60);
        PlayUntil(() => ann.LastReport.Score > 0 && bob.LastReport.Score > 0, ann, bob);
        ann.Command = MatchProcess.CutConnectionCommand;
        PlayUntil(() => ann.LastReport.IsBackInLobby && bob.LastReport.IsBackInLobby, ann, bob);

        Assert.Equal((2, 1), (ann.LastReport.ConnectionCount, bob.LastReport.ConnectionCount));
        foreach (var (one, other) in new[] { (ann, bob), (bob, ann) })
        {
            Assert.Empty(one.LastReport.Errors);
            Assert.DoesNotContain(one.Reports, static report => report.IsOpponentRobot);
            Assert.Contains(one.Reports, report => report.OpponentName == other.Name);
            // Each game shows the values that the other player had a moment before.
            var scores = other.Reports.Select(static report => report.Score).ToHashSet();
            var healths = other.Reports.Select(static report => $"{report.HealthPercent}%").ToHashSet();
            var matching = one.Reports.FindAll(report => report.OpponentScore > 0
                && scores.Contains(report.OpponentScore)
                && healths.Contains(report.OpponentHealthText));
            Assert.True(matching.Count > 20);
        }

        var (annsEnd, bobsEnd) = (GetLastScoredReport(ann), GetLastScoredReport(bob));
        Assert.Equal(annsEnd.EnemyTeamIds, bobsEnd.EnemyTeamIds);
        Assert.Equal((annsEnd.Score, annsEnd.OpponentScore), (bobsEnd.OpponentScore, bobsEnd.Score));
        // If the scores are equal, both players win.
        Assert.Equal(annsEnd.Score < bobsEnd.Score ? 2 : 1, ann.LastReport.Result);
        Assert.Equal(bobsEnd.Score < annsEnd.Score ? 2 : 1, bob.LastReport.Result);
    }

    [Fact]
    public void ForgedReportsCannotExceedThePossibleScore()
    {
        const int Seconds = 60;
        StartMatch(Seconds, bobLies: true);
        PlayUntil(() => ann.LastReport.IsBackInLobby, ann, bob);
        var flown = ann.Reports.FindAll(static report => report.IsInBattle);
        Assert.InRange(flown.Count * SecondsPerTurn, Seconds - 1, Seconds + 1);
        // Without lies Ann shoots nearly sixty enemies, and no player can reach more than this score in a minute.
        Assert.InRange(flown[^1].KillCount, 20, 80);
        Assert.All(flown, static report => Assert.InRange(report.OpponentScore, 0, 60_000));
        Assert.DoesNotContain(ann.Reports, static report => report.IsOpponentRobot);
        Assert.Empty(ann.LastReport.Errors);
    }

    [Fact]
    public void ClosingTheWindowLosesTheMatchAtOnce()
    {
        StartMatch(secondsOfMatch: 60);
        bob.Command = MatchProcess.CloseWindowCommand;
        bob.TakeTurn();
        PlayUntil(() => ann.LastReport.IsBackInLobby, ann);
        Assert.Equal(1, ann.LastReport.Result);
        Assert.DoesNotContain(ann.Reports, static report => report.IsOpponentRobot);
        Assert.Empty(ann.LastReport.Errors);
    }

    [Fact]
    public void APlayerLeftAloneFinishesTheMatchAgainstARobot()
    {
        StartMatch(secondsOfMatch: 25);
        bob.KillProcess();
        AssertFinishAgainstRobots(ann);
    }

    [Fact]
    public async Task WithoutTheServiceBothPlayersFinishAgainstRobots()
    {
        StartMatch(secondsOfMatch: 25);
        await service.Server.DisposeAsync();
        AssertFinishAgainstRobots(ann, bob);
    }

    // The last report with a score; after the match the game forgets the score.
    private static MatchReport GetLastScoredReport(MatchPlayer player) => player.Reports.Last(static report => report.Score > 0);

    private void StartMatch(int secondsOfMatch, bool bobLies = false)
    {
        (ann, bob) = (new MatchPlayer(service.Server, "ann", secondsOfMatch, lies: false), new MatchPlayer(service.Server, "bob", secondsOfMatch, bobLies));
        PlayUntil(() => ann.LastReport.IsInBattle && bob.LastReport.IsInBattle, ann, bob);
    }

    private void AssertFinishAgainstRobots(params MatchPlayer[] left)
    {
        PlayUntil(() => Array.TrueForAll(left, static player => player.LastReport.IsBackInLobby), left);
        foreach (var player in left)
        {
            Assert.Contains(player.Reports, static report => report.IsOpponentRobot);
            Assert.NotEqual(0, player.LastReport.Result);
            Assert.Empty(player.LastReport.Errors);
        }
    }

    private void PlayUntil(Func<bool> condition, params MatchPlayer[] players)
    {
        var turns = 0;
        do
        {
            Assert.True(turns < MaxTurns, "It never happens.");
            turns++;
            foreach (var player in players)
            {
                // The game receives messages as long as another game is in battle, and in one more turn, so that it learns how that battle ended.
                if (player.Command.Length == 0 && players.Any(other => other != player && other.Reports.TakeLast(2).Any(static report => report.IsInBattle)))
                    player.Command = MatchProcess.ReceiveMessagesCommand;
                player.TakeTurn();
            }

            clock.Advance(SecondsPerTurn);
        }
        while (!condition());
    }
}
