using Pavik.LocalService.Tests;

namespace Pavik.Game.Tests;

/// <summary>
/// Tests ranked matches between two real games, which are entered by clicks from home. If one game fails on the way, the player of the other one
/// must still come home with a result.
/// </summary>
public sealed class TwoGamesTests : IAsyncLifetime
{
    private const int MostTurns = 600;
    private const float SecondsOfTurn = 0.5f;

    private readonly HandClock clock = new();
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
        Begin(secondsOfMatch: 60);
        PlayUntil(() => ann.Last.Score > 0 && bob.Last.Score > 0, ann, bob);
        ann.Order = MatchProcess.CutLine;
        PlayUntil(() => ann.Last.IsHome && bob.Last.IsHome, ann, bob);

        Assert.Equal((2, 1), (ann.Last.Lines, bob.Last.Lines));
        foreach (var (one, other) in new[] { (ann, bob), (bob, ann) })
        {
            Assert.Empty(one.Last.Errors);
            Assert.DoesNotContain(one.Reports, static report => report.IsRobot);
            Assert.Contains(one.Reports, report => report.Other == other.Name);
            // Each game shows the values that the other player had a moment before.
            var scores = other.Reports.Select(static report => report.Score).ToHashSet();
            var healths = other.Reports.Select(static report => $"{report.Health}%").ToHashSet();
            var matching = one.Reports.FindAll(report => report.OthersScore > 0
                && scores.Contains(report.OthersScore)
                && healths.Contains(report.OthersHealth));
            Assert.True(matching.Count > 20);
        }

        var (annsEnd, bobsEnd) = (FindEnd(ann), FindEnd(bob));
        Assert.Equal(annsEnd.Enemies, bobsEnd.Enemies);
        Assert.Equal((annsEnd.Score, annsEnd.OthersScore), (bobsEnd.OthersScore, bobsEnd.Score));
        // If the scores are equal, both players win.
        Assert.Equal(annsEnd.Score < bobsEnd.Score ? 2 : 1, ann.Last.Result);
        Assert.Equal(bobsEnd.Score < annsEnd.Score ? 2 : 1, bob.Last.Result);
    }

    [Fact]
    public void ForgedReportsCannotExceedThePossibleScore()
    {
        const int Seconds = 60;
        Begin(Seconds, bobLies: true);
        PlayUntil(() => ann.Last.IsHome, ann, bob);
        var flown = ann.Reports.FindAll(static report => report.IsFlying);
        Assert.InRange(flown.Count * SecondsOfTurn, Seconds - 1, Seconds + 1);
        // Without lies Ann shoots nearly sixty enemies, and no player can reach more than this score in a minute.
        Assert.InRange(flown[^1].Kills, 20, 80);
        Assert.All(flown, static report => Assert.InRange(report.OthersScore, 0, 60_000));
        Assert.DoesNotContain(ann.Reports, static report => report.IsRobot);
        Assert.Empty(ann.Last.Errors);
    }

    [Fact]
    public void ClosingTheWindowLosesTheMatchAtOnce()
    {
        Begin(secondsOfMatch: 60);
        bob.Order = MatchProcess.Close;
        bob.TakeTurn();
        PlayUntil(() => ann.Last.IsHome, ann);
        Assert.Equal(1, ann.Last.Result);
        Assert.DoesNotContain(ann.Reports, static report => report.IsRobot);
        Assert.Empty(ann.Last.Errors);
    }

    [Fact]
    public void APlayerLeftAloneFinishesTheMatchAgainstARobot()
    {
        Begin(secondsOfMatch: 25);
        bob.Kill();
        EndWithRobots(ann);
    }

    [Fact]
    public async Task WithoutTheServiceBothPlayersFinishAgainstRobots()
    {
        Begin(secondsOfMatch: 25);
        await service.Server.DisposeAsync();
        EndWithRobots(ann, bob);
    }

    // The last report with a score; after the match the game forgets the score.
    private static MatchReport FindEnd(MatchPlayer player) => player.Reports.Last(static report => report.Score > 0);

    private void Begin(int secondsOfMatch, bool bobLies = false)
    {
        (ann, bob) = (new MatchPlayer(service.Server, "ann", secondsOfMatch, lies: false), new MatchPlayer(service.Server, "bob", secondsOfMatch, bobLies));
        PlayUntil(() => ann.Last.IsFlying && bob.Last.IsFlying, ann, bob);
    }

    private void EndWithRobots(params MatchPlayer[] left)
    {
        PlayUntil(() => Array.TrueForAll(left, static player => player.Last.IsHome), left);
        foreach (var player in left)
        {
            Assert.Contains(player.Reports, static report => report.IsRobot);
            Assert.NotEqual(0, player.Last.Result);
            Assert.Empty(player.Last.Errors);
        }
    }

    private void PlayUntil(Func<bool> condition, params MatchPlayer[] players)
    {
        var turns = 0;
        do
        {
            Assert.True(turns < MostTurns, "It never happens.");
            turns++;
            foreach (var player in players)
            {
                // The game receives messages as long as another game is in battle, and in one more turn, so that it learns how that battle ended.
                if (player.Order.Length == 0 && players.Any(other => other != player && other.Reports.TakeLast(2).Any(static report => report.IsFlying)))
                    player.Order = MatchProcess.Listen;
                player.TakeTurn();
            }

            clock.Advance(SecondsOfTurn);
        }
        while (!condition());
    }
}
