namespace Proj_pavik;

/// <summary>Pieces that give something for ever once all were owned.</summary>
public sealed class EquipSuit : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string suitname = "";

    public int[] suitIDArr = [];
    public EquipmentProperties suitProp;
}
