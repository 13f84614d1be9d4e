using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class EnemyTeamTests : IDisposable
{
    private const string Above = ""","StartPos":{"x":0,"y":130,"z":0}""";
    private const string GoIn = """ "moveActionType":102,"MoveTime":1,"values":[0,50,0] """;
    private const string Wait = """ "moveActionType":101,"MoveTime":0 """;

    private readonly EnemyField field = new();

    public void Dispose() => field.Dispose();

    [Fact]
    public void ATeamFliesInInFormationAndEndsWithItsLastShip()
    {
        var team = EnemyField.Fly(3, Above, """ "moveActionType":1,"values":[10,10,3] """, GoIn, Wait);
        field.Run.Frame(70);
        Assert.Equal([-10f, 0, 10], team.AliveEnemy.Select(static place => place.EnemyTrans!.Position.X));
        Assert.All(team.AliveEnemy, static place => Assert.Equal(50, place.EnemyTrans!.Position.Y, 0.1));
        Assert.Equal(3, Stage_EnemyControl.GetAliveEnemy().Count);

        Stage_EnemyControl.GetAliveEnemy()[1].runTimeShip!.OnHPZero();
        Stage_EnemyControl.GetAliveEnemy()[1].AutoDestroy();
        field.Run.Frame();
        Assert.Equal(0, field.TeamsEnded);
        Stage_EnemyControl.GetAliveEnemy()[0].runTimeShip!.OnHPZero();
        field.Run.Frame();
        Assert.Equal([(true, EnemyField.Enemy), (false, EnemyField.Enemy), (true, EnemyField.Enemy)], field.Deaths);
        Assert.Equal((1, false), (field.TeamsEnded, team.IsAlive()));
        Assert.Empty(Stage_EnemyControl.GetAllEnemyTeamControl());
    }

    [Theory]
    [InlineData(7777, "")]
    [InlineData(102, "Nobody")]
    [InlineData(103, "Ball")]
    public void ATeamOfMissingEnemiesEndsAndIsLoggedOnce(int enemy, string ship)
    {
        var noEnemy = SceneObject.NewTemplate("Ball");
        noEnemy.AddComponent<ShipView>();
        AssetLoader.Instance.PrefabDic["Ship_Enemy/Ball"] = noEnemy;
        if (ship.Length > 0)
            EnemyField.PutEnemy(enemy, ship);
        TestRows.Put(EnemyTeamDictionary.Instance, $$"""{"id":3,"enemyIDs":[{{enemy}},{{enemy}},{{enemy}}]}""");
        field.Run.Logged.Clear();
        Stage_EnemyControl.InsEnemyTeam(3);
        field.Run.Frame();
        Assert.Equal(1, field.TeamsEnded);
        Assert.Single(field.Run.Logged, line => line.Contains(ship.Length > 0 ? ship : "7777"));
    }

    [Fact]
    public void ATeamThatStaysOutsideTheFieldIsRemoved()
    {
        EnemyField.Fly(2, Above);
        EnemyField.Fly(2, Above, Wait);
        EnemyField.Fly(2, "", """ "moveActionType":2,"MoveTime":0,"values":[1] """);
        field.Run.Frame(90);
        Assert.Equal(1, field.TeamsEnded);
        field.Run.Frame(1200);
        Assert.Equal(2, field.TeamsEnded);
        Assert.Single(field.Run.Errors);
    }
}
