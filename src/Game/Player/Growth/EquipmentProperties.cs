namespace Proj_pavik;

/// <summary>One attribute and its amount.</summary>
public struct EquipmentProperties
{
    public EquipmentEnum Key;
    public int Value;
    public int Rare;
}
