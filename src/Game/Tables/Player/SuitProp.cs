namespace Proj_pavik;

/// <summary>The bonus for wearing several pieces of equipment from the same suit (set).</summary>
public sealed class SuitProp : ConfigRow
{
    public int equipType;

    /// <summary>The key of a localised text.</summary>
    public string propName = "";

    /// <summary>The bonus for wearing two pieces of the suit.</summary>
    public EquipmentProperties propEffect2;

    /// <summary>The bonus for wearing four pieces of the suit. Suits with a skill (<see cref="buffID"/>) give the skill instead.</summary>
    public EquipmentProperties propEffect4;

    /// <summary>The skill that the player gets for wearing four pieces of the suit; 0 for none.</summary>
    public int buffID;
}
