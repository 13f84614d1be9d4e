using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Tests the infinity mode as on a desktop, where players take all cards that are offered.</summary>
public sealed class InfinityModeTests : IDisposable
{
    private readonly PlayerRun player = new(prepare: static () => NativeBridge.Current = new DesktopBridge());

    public void Dispose() => player.Dispose();

    [Fact]
    public void BulletsFlyDuringMostOfATide()
    {
        // The waves are drawn at random, so the test needs several battles and wide limits.
        BattleReport[] reports = [.. new[] { 170001, 170003, 170006 }.Select(PlayBattleAndReturnHome)];
        Assert.True(
            Array.TrueForAll(reports, static report => report.IsWon && report.DurationSeconds is > 300 and < 480)
                && reports.Average(static report => report.FireFreeShare) < 0.3f,
            string.Join('\n', reports));
    }

    private BattleReport PlayBattleAndReturnHome(int stage)
    {
        var battle = new BotBattle(MissionDictionary.GetParam(stage)!, seed: 1);
        while (battle.PlayFrame(input => player.Game.RunFrames(1, input))) { }
        battle.ReturnHome(input => player.Game.RunFrames(1, input));
        return battle.Report;
    }
}
