/*
 * Adds up what ships contribute to the player's attributes, for one ship or for all owned ones.
 * Each ship brings the values of its star row and level row, and the effects unlocked at its
 * level. The shared helper leaves out the rank attributes from ShipRankControl, so both public
 * methods add them after calling it.
 */
namespace Proj_pavik;

/// <content>The attributes that ships add. All ships of the player count, not only the one that flies.</content>
public sealed partial class PlayerShipControl
{
    /// <summary>The power of that ship alone, at its first star and level if the player does not have it.</summary>
    public int GetTargetShipRank(int shipId)
    {
        var properties = new PropertiesDic();
        // A ship that the player lacks is computed from a temporary object, which isn't added to
        // the player's ships.
        AddShipAttributes(properties, GetShipData(shipId) ?? new UserShipData(shipId, star: 1, level: 1));
        properties.Add(ShipRankControl.I.GetShipRankProp(STRItemType.PlayerShip, shipId));
        return PropertiesDic.GetTotalRank(properties);
    }

    public override void AddAttributesTo(PropertiesDic properties)
    {
        foreach (var ship in GetAllShip().Values)
            AddShipAttributes(properties, ship);
        // This call already covers each owned ship, so inside the loop it would add the ranks
        // repeatedly.
        properties.Add(ShipRankControl.I.GetAllShipRankProp(STRItemType.PlayerShip));
    }

    private static void AddShipAttributes(PropertiesDic properties, UserShipData ship)
    {
        if (ship.GetPlayerShip() is { } star)
        {
            properties.Add(EquipmentEnum.HP, star.HP);
            properties.Add(EquipmentEnum.Atk, star.Attack);
            properties.Add(EquipmentEnum.ImpactPlus, star.ImpactAttack);
            properties.Add(EquipmentEnum.WingmanAttackPlus, star.FriendAttack);
            properties.Add(EquipmentEnum.Cure, star.Cure);
            properties.Add(EquipmentEnum.DefensePer, star.DefensePer);
            properties.Add(EquipmentEnum.DodgePer, star.DodgePer);
            properties.Add(EquipmentEnum.CritPer, star.CritPer);
            properties.Add(EquipmentEnum.CritPlus, star.CritPlus);
            properties.Add(EquipmentEnum.AtkAddPlus, star.AtkAddPlus);
        }

        // The row id is rarity * 10000 + level, so rarity 3 at level 25 needs row 30025. Without
        // the row, star values and effects still count.
        if (ship.GetUpLevelInfo() is { } level)
        {
            properties.Add(EquipmentEnum.HP, level.addHP);
            properties.Add(EquipmentEnum.Atk, level.addAttack);
        }
        else
        {
            Log.Error($"{ship.GetLevelRowId(ship.Level)} 为空");
        }

        if (ship.GetShipShowData() is { } row)
            LevelEffects.AddUnlockedEffects(properties, row.LevelEffects, row.Unlock, ship.Level);
    }
}
