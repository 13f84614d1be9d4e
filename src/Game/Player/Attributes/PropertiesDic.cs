namespace Proj_pavik;

/// <summary>A set of attribute values; an attribute that is missing counts as 0.</summary>
public sealed class PropertiesDic
{
    public int Attack => 0;

    public int HP => 0;

    public int GoldAddPlus => GP(EquipmentEnum.GoldAddPlus);

    /// <summary>The power that players see.</summary>
    public static int GetTotalRank(PropertiesDic properties) => 0;

    public int GP(EquipmentEnum key) => 0;

    public void Add(EquipmentEnum key, int value) { }

    public void Add(EquipmentProperties property) => Add(property.Key, property.Value);

    public void Add(EquipmentProperties[] properties) { }

    public void Add(EquipmentEnum[] keys, int[] values) { }

    /// <summary>As equipment gives them at the level of that row; plain without one.</summary>
    public void Add(EquipmentProperties[] properties, EquipmentUpInfo? level) { }

    public void Sub(EquipmentProperties[] properties) { }

    public void Plus(PropertiesDic other) { }

    public void Clear() { }

    /// <summary>Every attribute one after another.</summary>
    public string AppendAll() => "";
}
