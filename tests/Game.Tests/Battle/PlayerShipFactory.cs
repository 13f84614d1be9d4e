/*
 * Registers the rows, attributes and prefab that a player's ship is built from, then creates the
 * ship and makes it the current one. All of this must be in place before Create calls InsPlayer.
 * The tests that use it construct their GameRun first.
 */
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

/// <summary>Puts the player's ship into a battle that has begun, without the game's content.</summary>
internal static class PlayerShipFactory
{
    /// <summary>The row of a ship with 1000 health and 100 attack.</summary>
    public const int ShipId = 101;

    public static RunTimeShip_P Create()
    {
        AddRows(StageDictionary.Instance, """{"id":1001}""");
        AddRows(MissionDictionary.Instance, """{"id":1001,"ATKdifficut":1,"HPdifficut":1}""");
        AddRows(PlayerShipDictionary.Instance, """{"id":101,"ShipID":1,"ImpactAttack":1}""", """{"id":102,"ShipID":2,"ImpactAttack":1}""");
        // Expected values in the tests build on these numbers, such as 900 health after a hit of
        // 100.
        PlayerPropertiesManager.Instance.GetAll(false).Add([EquipmentEnum.HP, EquipmentEnum.Atk], [1000, 100]);
        AssetLoader.Instance.PrefabDic["Ship_Player/PShip1"] = CreateShipTemplate();
        GlobalConstData.ForceSetBattleStatus(BattleEnum.StartBattle);
        StageConstData.ShipAbleMove = true;
        var ship = StageHelper.InsPlayer(ShipId, Vector3.Zero)!;
        StageDataManager.SetRunTimeShip(ship);
        return ship;
    }

    private static SceneObject CreateShipTemplate()
    {
        var template = SceneObject.CreateTemplate("PShip1");
        template.AddComponent<ShipView_Player>();
        template.AddComponent<ShipControl>();
        template.AddComponent<Body2D>();
        // The agency is added first and then receives the trigger that sits on the same object.
        template.AddComponent<BulletTriggerAgency>().BulletTrigger = template.AddComponent<BulletTrigger>();
        template.AddComponent<CircleCollider>().IsTrigger = true;
        return template;
    }
}
