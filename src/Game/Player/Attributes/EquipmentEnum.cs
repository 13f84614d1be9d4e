/*
 * Numbers the attributes for texts such as "1_100"; 0 means none, and the bit mask in
 * PropertiesDic has room for at most 31.
 */
namespace Proj_pavik;

/// <summary>The attributes of the player, such as health and attack.</summary>
public enum EquipmentEnum : byte
{
    HP = 1,
    HPPer = 2,
    AllHPPer = 3,
    Atk = 11,
    AtkPer = 12,
    AllAtkPer = 13,
    Cure = 21,
    CurePer = 22,
    WingmanAttackPlus = 24,
    /// <summary>
    /// Shown as whole percent, not thousandths: 50 reads as 50%, while 50 in WingmanAttackPlus
    /// reads as 5%.
    /// </summary>
    WingmanAttackFactor = 25,
    AtkAdd = 31,
    Defense = 32,
    AtkAddPlus = 41,
    DefensePer = 42,
    DodgePer = 43,
    CritPer = 44,
    CritPlus = 51,
    EnemyEnerjyPlus = 52,
    BossEnerjyPlus = 53,
    GoldAddPlus = 55,
    ImpactPlus = 91,
    ATKSpeedPlus = 92,
}
