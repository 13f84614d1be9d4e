namespace Proj_pavik;

/// <summary>The ways of growing.</summary>
public enum DevelopTarget
{
    Unlock = 0,
    LevelUp = 1,
    StarUp = 2,
    EquipmentUp = 3,
    Title = 4,
}
