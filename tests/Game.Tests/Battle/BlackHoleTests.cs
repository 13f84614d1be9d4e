using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class BlackHoleTests : IDisposable
{
    private const int Strike = 61;

    private readonly EnemyField field = new();

    public void Dispose() => field.Dispose();

    [Fact]
    public void ABlackHolePullsAndDamagesEnemiesUntilItCloses()
    {
        var template = EnemyField.AddShip<ShipView_Enemy>("Solid");
        template.Layer = GlobalConst.EnemyLayer;
        template.AddComponent<CircleCollider>();
        template.AddComponent<BulletTriggerAgency>().BulletTrigger = template.AddComponent<BulletTrigger>();
        EnemyField.PutEnemy(161, "Solid");
        TestRows.Put(HighActionDictionary.Instance, $$"""{"id":{{Strike}},"BaseActions":[{"name":"BA_AddHP","values":["-10"]}]}""");
        var place = new Vector3(0, 12, 0);
        Stage_EnemyControl.InsEnemyShip(161, place, null, null, true);
        var enemy = Assert.Single(Stage_EnemyControl.GetAliveEnemy());
        var hole = new SceneObject("hole");
        hole.AddComponent<BlackHole>().InitBlackHole(20, 20, 10, 1, 1, Strike, 0.4f);

        field.Run.Frame(30);
        Assert.Equal(7, enemy.GetPos().Y, 0.5f);
        field.Run.Frame(40);
        Assert.False(hole.IsAlive());
        Assert.True(enemy.runTimeShip!.GetHP() is > 70 and < 90);
        field.Run.Frame(60);
        Assert.Equal(place, enemy.GetPos());
    }
}
