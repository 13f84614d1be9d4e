namespace Proj_pavik;

/// <summary>A collection of equipment. When the player has owned each of its pieces at some time, the player gets its bonus for ever.</summary>
public sealed class EquipSuit : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string suitname = "";

    public int[] suitIDArr = [];
    public EquipmentProperties suitProp;
}
