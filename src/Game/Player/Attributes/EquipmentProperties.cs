namespace Proj_pavik;

/// <summary>One attribute and its amount.</summary>
public struct EquipmentProperties(EquipmentEnum key, int value, int rare)
{
    public EquipmentEnum Key = key;
    public int Value = value;

    /// <summary>How good the amount is among those that can be drawn.</summary>
    public int Rare = rare;
}
