/*
 * Adds up attribute amounts by key and calculates a player's power from them with weights that the
 * caller hands in. The Add overloads end in the one that takes a key and a value, and PowerBy only
 * reads, so it can be called between additions. A key that was never added counts as 0.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>The attributes of everything that a player owns, and the power they make.</summary>
internal sealed class AttributeSum
{
    private readonly Dictionary<EquipmentEnum, int> amounts = [];

    public void Add(EquipmentEnum key, int value) => amounts[key] = this[key] + value;

    public void Add(EquipmentProperties property) => Add(property.Key, property.Value);

    /// <param name="list">"attribute_amount", joined by ",".</param>
    public void Add(string list)
    {
        // Empty entries are skipped, so "1_5,,1_7" adds 12 to attribute 1, but an entry without
        // "_" throws.
        foreach (var entry in list.Split(',', StringSplitOptions.RemoveEmptyEntries))
            Add((EquipmentEnum)int.Parse(entry.Split('_')[0]), int.Parse(entry.Split('_')[1]));
    }

    public double PowerBy(ConstSettingConfig weights)
    {
        var health = this[EquipmentEnum.HP] * (1000.0 + this[EquipmentEnum.HPPer] + this[EquipmentEnum.AllHPPer]) / 1000;
        var attack = this[EquipmentEnum.Atk] * (1000.0 + this[EquipmentEnum.AtkPer] + this[EquipmentEnum.AllAtkPer]) / 1000;
        // Unlike health and attack, this is integer arithmetic, which drops the fraction: 1000
        // with a CurePer of 29 gives 1000 * 30 / 1000 = 30.
        var repair = this[EquipmentEnum.Cure] * (this[EquipmentEnum.CurePer] + 1) / 1000;
        // The last four shares are added before they multiply: four of 0.25 at weight 1 double the
        // power.
        return (weights.HP_F * health + weights.Attack_F * attack + weights.Cure_F * repair + weights.AtkAdd_F * this[EquipmentEnum.AtkAdd] + weights.Defense_F * this[EquipmentEnum.Defense])
            * (1 + weights.CritPre_F * Share(EquipmentEnum.CritPer)) * (1 + weights.CritPlus_F * Share(EquipmentEnum.CritPlus))
            * (1 + weights.DodgePre_F * Share(EquipmentEnum.DodgePer)) * (1 + weights.DefensePre_F * Share(EquipmentEnum.DefensePer))
            * (1 + weights.WingmanAttack_F * Share(EquipmentEnum.WingmanAttackPlus) + weights.AtkAddPre_F * Share(EquipmentEnum.AtkAddPlus)
                + weights.EnemyEnerjyPlus_F * Share(EquipmentEnum.EnemyEnerjyPlus) + weights.BossEnerjyPlus_F * Share(EquipmentEnum.BossEnerjyPlus));
    }

    private int this[EquipmentEnum key] => amounts.GetValueOrDefault(key);

    private double Share(EquipmentEnum key) => this[key] / 1000.0;
}
