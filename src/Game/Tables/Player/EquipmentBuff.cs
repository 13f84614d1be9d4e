namespace Proj_pavik;

/// <summary>A skill of equipment, suits, ships, wingmen and pilots.</summary>
public sealed class EquipmentBuff : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string name = "";

    /// <summary>A text's key.</summary>
    public string des = "";

    public string icon = "";

    /// <summary>High actions for the player's ship.</summary>
    public int[] buffEffects = [];
}
