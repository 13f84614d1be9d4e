/*
 * Proves that the mazes leave enough time and that winning one takes steering. One test computes
 * crossing times from the boards in the enemy prefabs with MazePathfinder and plays nothing, while
 * the other lets a bot play a maze in the running game. xUnit builds a new instance for every
 * case, so no PlayerRun is shared.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class MazeTests : IDisposable
{
    private readonly PlayerRun player = new();

    public void Dispose() => player.Dispose();

    [Fact]
    public void EveryMazeCanBeCrossedInTwoThirdsOfItsTime()
    {
        foreach (var level in ResourceChallengeDictionary.GetParamList().Where(static level => level.modelId == (int)BattleMode.RS_Maze))
        {
            var stage = StageDictionary.GetParam(level.StageID)!;
            // Sums the waveCount slowest teams, an upper bound for any choice of that many
            // different teams.
            var slowest = stage.enemyTeamIDs
                .Select(static wave => GetSlowestPathSeconds(wave.ChildWaves[0].EnemyTeamID))
                .OrderDescending()
                .Take(stage.waveCount);
            // With a PassTime of 90, the sum may be 60 at most.
            Assert.InRange(slowest.Sum(), 1, MissionDictionary.GetParam(level.StageID)!.PassTime * 2 / 3f);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyAMovingShipWinsTheMaze(bool flies)
    {
        var battle = new BotBattle(MissionDictionary.GetParam(230008)!, seed: 1, eyes => flies ? new MazePilot(eyes) : new StationaryPilot(eyes));
        while (battle.PlayFrame(input => player.Game.RunFrames(1, input))) { }
        Assert.Equal(flies, battle.Report.IsWon);
    }

    /// <summary>How many seconds the way takes if the player sets out at the worst moment.</summary>
    private static float GetSlowestPathSeconds(int team)
    {
        const int Moments = 60;
        var model = EnemyConfigDictionary.GetParam(EnemyTeamDictionary.GetParam(team)!.enemyIDs[0])!.Prefab;
        var bundle = Bundle.Open($"Prefabs/Ship_Enemy/{model}.prefab{AssetKinds.BundleExtension}".ToLowerInvariant())!;
        var board = bundle.LoadAll<SceneObject>()[0].Clone().GetComponentInChildren<MazeRows>()!;
        // Samples starts from 0 to 5.9 seconds; a start without a path counts as infinite and
        // fails the test.
        return Enumerable.Range(0, Moments)
            .Max(moment => new MazePathfinder(board, moment / 10f).FindNextField(MazePathfinder.GetStartField(board))?.Seconds ?? float.PositiveInfinity);
    }
}
