namespace Proj_pavik;

/// <summary>The kinds of supply box; their names are part of keys in saved data, so they must not be changed.</summary>
public enum SupplyType
{
    None = 0,
    Free = 1,
    Advanced = 2,
    Ultimate = 3,
    SpecialFree = 4,
    SpecialAdvanced = 5,
    SpecialUltimate = 6,
    AdvancedTenTimes = 7,
    UltimateTenTimes = 8,
    EquipmentBoxSmall = 101,
    EquipmentBoxMiddle = 102,
    EquipmentBoxLarge = 103,
    SpecialEquipmentBoxSmall = 104,
    SpecialEquipmentBoxMiddle = 105,
    SpecialEquipmentBoxLarge = 106,
    EquipmentBoxMiddleTen = 107,
    Pilot = 108,
}
