/*
 * Follows one enemy through the life of a black hole in a sandbox battle: it is pulled in,
 * damaged, and released when the hole closes. The enemy and the strike effect are made from test
 * rows, so the numbers don't depend on the game's own tables.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class BlackHoleTests : IDisposable
{
    private const int StrikeEffectId = 61;

    private readonly SandboxBattle battle = new();

    public void Dispose() => battle.Dispose();

    [Fact]
    public void ABlackHolePullsAndDamagesEnemiesUntilItCloses()
    {
        var template = SandboxBattle.AddEnemyTemplate<ShipView_Enemy>("Solid");
        // The layer, collider and bullet trigger are set on the template before an enemy is made
        // from it, so that the hole can find and strike it.
        template.Layer = GlobalConst.EnemyLayer;
        template.AddComponent<CircleCollider>();
        template.AddComponent<BulletTriggerAgency>().BulletTrigger = template.AddComponent<BulletTrigger>();
        SandboxBattle.AddEnemyRow(161, "Solid");
        TestRows.AddRows(HighActionDictionary.Instance, $$"""{"id":{{StrikeEffectId}},"BaseActions":[{"name":"BA_AddHP","values":["-10"]}]}""");
        var place = new Vector3(0, 12, 0);
        Stage_EnemyControl.InsEnemyShip(161, place, null, null, true);
        var enemy = Assert.Single(Stage_EnemyControl.GetAliveEnemy());
        var hole = new SceneObject("hole");
        hole.AddComponent<BlackHole>().InitBlackHole(20, 20, 10, 1, 1, StrikeEffectId, 0.4f);

        battle.Game.RunFrames(30);
        // In half a second the enemy has come from 12 to about 7, five units nearer to the hole.
        Assert.Equal(7, enemy.GetPos().Y, 0.5f);
        battle.Game.RunFrames(40);
        Assert.False(hole.IsAlive());
        Assert.True(enemy.runTimeShip!.GetHP() is > 70 and < 90);
        battle.Game.RunFrames(60);
        // Once the hole is gone, the enemy must return to its exact place, not stay where it was
        // pulled.
        Assert.Equal(place, enemy.GetPos());
    }
}
