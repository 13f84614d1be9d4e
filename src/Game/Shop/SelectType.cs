namespace Proj_pavik;

/// <summary>The pages of the shop.</summary>
public enum SelectType
{
    None = 0,
    DailySource = 1,
    SupplyBox = 2,
    EquipmentBox = 3,
    PaidPack = 4,
    DiamondStore = 5,
    Pilot = 6,
}
