/*
 * Turns the levels and stars of wingmen into attributes, for the power of one wingman or for the
 * player's total. Both public methods collect a wingman's share through AddWingmanAttributes, then
 * add the ship rank attributes, for that wingman or for all. They only read the saved progress and
 * write to the given or new PropertiesDic.
 */
namespace Proj_pavik;

/// <content>The attributes that wingmen add. All wingmen of the player count, not only the one that flies.</content>
public sealed partial class WingmanControl
{
    /// <summary>The power of that wingman alone, at its first star and level if the player does not have it.</summary>
    public int GetTargetWmRank(int wingmanId)
    {
        var properties = new PropertiesDic();
        // A wingman that the player lacks has level 0, which becomes 1 here. For id 7 this reads
        // level row 7 * 10000 + 1 = 70001.
        if (WingmanDictionary.GetParam(wingmanId) is { } row)
            AddWingmanAttributes(properties, row, Math.Max(1, GetWingmanLevel(wingmanId)));
        properties.Add(ShipRankControl.I.GetShipRankProp(STRItemType.WingMan, wingmanId));
        return PropertiesDic.GetTotalRank(properties);
    }

    public override void AddAttributesTo(PropertiesDic properties)
    {
        // Level 0 means that the player lacks the wingman, so it adds nothing here.
        foreach (var row in WingmanDictionary.GetParamList())
            if (GetWingmanLevel(row.id) is >= 1 and var level)
                AddWingmanAttributes(properties, row, level);
        properties.Add(ShipRankControl.I.GetAllShipRankProp(STRItemType.WingMan));
    }

    /// <summary>
    /// The caller chooses the level, but the star is the present one, at least 1. If one table row
    /// is missing, the other parts still count.
    /// </summary>
    private void AddWingmanAttributes(PropertiesDic properties, Wingman row, int level)
    {
        if (GetWingmanProperties(row.id, level) is { } numbers)
        {
            properties.Add(EquipmentEnum.HP, numbers.HP);
            properties.Add(EquipmentEnum.Atk, numbers.ATK);
        }

        if (GetWingmanStarPro(row.id) is { } star)
        {
            properties.Add(EquipmentEnum.HP, star.AddHP);
            properties.Add(EquipmentEnum.HPPer, star.HPPer);
            properties.Add(EquipmentEnum.Atk, star.AddATK);
            properties.Add(EquipmentEnum.AtkPer, star.AtkPer);
            properties.Add(EquipmentEnum.DodgePer, star.DodgePer);
            properties.Add(EquipmentEnum.DefensePer, star.DefensePer);
            properties.Add(EquipmentEnum.CritPlus, star.CritPlus);
            properties.Add(EquipmentEnum.WingmanAttackPlus, star.WingmanAttackPlus);
            properties.Add(EquipmentEnum.AtkAddPlus, star.AtkAddPlus);
            properties.Add(EquipmentEnum.CurePer, star.CurePer);
            properties.Add(EquipmentEnum.GoldAddPlus, star.GoldAddPlus);
        }

        LevelEffects.AddUnlockedEffects(properties, row.LevelEffects, row.Unlock, level);
    }
}
