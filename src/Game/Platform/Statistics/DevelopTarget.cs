namespace Proj_pavik;

/// <summary>The ways in which a <see cref="DevelopObject"/> can be improved, such as a new level or star.</summary>
public enum DevelopTarget
{
    Unlock = 0,
    LevelUp = 1,
    StarUp = 2,
    EquipmentUp = 3,
    Title = 4,
}
