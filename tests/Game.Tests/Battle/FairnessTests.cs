using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Whoever sees and steers as people do can win, and is not struck.</summary>
public sealed class FairnessTests : IDisposable
{
    private const uint Seeds = 3;

    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(1001)]
    [InlineData(1005)]
    [InlineData(1008)]
    [InlineData(1010)]
    public void NoHitIsWithoutAWayOut(int mission)
    {
        for (var seed = 1u; seed <= Seeds; seed++)
        {
            var report = Fly(mission, seed);
            Assert.True(report is { IsWon: true, Hits.Count: 0 }, $"Seed {seed}: {report}");
        }

        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void Try()
    {
        foreach (var mission in (Environment.GetEnvironmentVariable("M") ?? "1001").Split(',').Select(int.Parse))
            for (var seed = 1u; seed <= int.Parse(Environment.GetEnvironmentVariable("S") ?? "1"); seed++)
                Console.WriteLine(Fly(mission, seed));
    }

    private void Run(InputEvent[] input) => player.Game.Frame(1, input);

    private BattleReport Fly(int mission, uint seed)
    {
        var battle = new BotBattle(MissionDictionary.GetParam(mission)!, seed);
        while (battle.Continue(Run)) { }
        battle.Leave(Run);
        return battle.Report;
    }
}
