namespace Proj_pavik;

/// <summary>A skill that equipment, a suit, a ship, a wingman or a pilot can have.</summary>
public sealed class EquipmentBuff : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string name = "";

    /// <summary>The key of a localised text.</summary>
    public string des = "";

    public string icon = "";

    /// <summary>The High actions that the skill starts on the player's ship.</summary>
    public int[] buffEffects = [];
}
