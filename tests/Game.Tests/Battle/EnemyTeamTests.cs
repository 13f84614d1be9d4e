/*
 * Checks how an enemy team lives and ends: it flies in by its move steps, reports each ship that
 * goes, and is counted as ended once. xUnit builds a new instance for each case, so the sandbox
 * battle and its counts start afresh and Dispose closes them. The tests spawn teams from table
 * rows, run frames, and only then read the results.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class EnemyTeamTests : IDisposable
{
    /// <summary>
    /// Begins with a comma, so it continues a JSON row and cannot stand alone.
    /// </summary>
    private const string StartPositionColumn = ""","StartPos":{"x":0,"y":130,"z":0}""";
    private const string EnterStep = """ "moveActionType":102,"MoveTime":1,"values":[0,50,0] """;
    private const string WaitStep = """ "moveActionType":101,"MoveTime":0 """;

    private readonly SandboxBattle battle = new();

    public void Dispose() => battle.Dispose();

    [Fact]
    public void ATeamFliesInInFormationAndEndsWithItsLastShip()
    {
        var team = SandboxBattle.SpawnTeam(3, StartPositionColumn, """ "moveActionType":1,"values":[10,10,3] """, EnterStep, WaitStep);
        battle.Game.RunFrames(70);
        Assert.Equal([-10f, 0, 10], team.AliveEnemy.Select(static place => place.EnemyTrans!.Position.X));
        Assert.All(team.AliveEnemy, static place => Assert.Equal(50, place.EnemyTrans!.Position.Y, 0.1));
        Assert.Equal(3, Stage_EnemyControl.GetAliveEnemy().Count);

        Stage_EnemyControl.GetAliveEnemy()[1].runTimeShip!.OnHPZero();
        // A dead ship leaves the list at once, so index 1 is now the former third ship.
        // AutoDestroy is reported as false, a death by lost health as true.
        Stage_EnemyControl.GetAliveEnemy()[1].AutoDestroy();
        battle.Game.RunFrames();
        Assert.Equal(0, battle.EndedTeamCount);
        Stage_EnemyControl.GetAliveEnemy()[0].runTimeShip!.OnHPZero();
        battle.Game.RunFrames();
        Assert.Equal([(true, SandboxBattle.EnemyId), (false, SandboxBattle.EnemyId), (true, SandboxBattle.EnemyId)], battle.GoneEnemies);
        Assert.Equal((1, false), (battle.EndedTeamCount, team.IsAlive()));
        Assert.Empty(Stage_EnemyControl.GetAllEnemyTeamControl());
    }

    /// <summary>
    /// The cases are an id without a row, a row whose prefab is missing, and a prefab that has only
    /// a plain ShipView.
    /// </summary>
    [Theory]
    [InlineData(7777, "")]
    [InlineData(102, "Nobody")]
    [InlineData(103, "Ball")]
    public void ATeamOfMissingEnemiesEndsAndIsLoggedOnce(int enemy, string ship)
    {
        var noEnemy = SceneObject.CreateTemplate("Ball");
        noEnemy.AddComponent<ShipView>();
        AssetLoader.Instance.PrefabDic["Ship_Enemy/Ball"] = noEnemy;
        if (ship.Length > 0)
            SandboxBattle.AddEnemyRow(enemy, ship);
        TestRows.AddRows(EnemyTeamDictionary.Instance, $$"""{"id":3,"enemyIDs":[{{enemy}},{{enemy}},{{enemy}}]}""");
        battle.Game.LogLines.Clear();
        Stage_EnemyControl.InsEnemyTeam(3);
        battle.Game.RunFrames();
        Assert.Equal(1, battle.EndedTeamCount);
        Assert.Single(battle.Game.LogLines, line => line.Contains(ship.Length > 0 ? ship : "7777"));
    }

    [Fact]
    public void ATeamThatStaysOutsideTheFieldIsRemoved()
    {
        SandboxBattle.SpawnTeam(2, StartPositionColumn);
        SandboxBattle.SpawnTeam(2, StartPositionColumn, WaitStep);
        SandboxBattle.SpawnTeam(2, "", """ "moveActionType":2,"MoveTime":0,"values":[1] """);
        // At 60 frames a second this is 1.5 seconds, and the next run adds 20. The test counts
        // ended teams but does not say which ones ended.
        battle.Game.RunFrames(90);
        Assert.Equal(1, battle.EndedTeamCount);
        battle.Game.RunFrames(1200);
        Assert.Equal(2, battle.EndedTeamCount);
        Assert.Single(battle.Game.Errors);
    }
}
