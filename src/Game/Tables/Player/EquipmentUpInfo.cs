namespace Proj_pavik;

/// <summary>A level of equipment of one rarity; the id is the rarity plus 100 for each level.</summary>
/// <remarks>Nothing reads Level and Rare.</remarks>
public sealed class EquipmentUpInfo : ConfigRow
{
    public int Level;
    public int Rare;

    /// <summary>From the level before to this one.</summary>
    public int Exp;

    /// <summary>More attack, of 10000.</summary>
    public int Effect1;

    /// <summary>More health, of 10000.</summary>
    public int Effect2;

    /// <summary>The row of a level for pieces of that rarity; none beyond the highest.</summary>
    public static EquipmentUpInfo? Of(int rarity, int level)
    {
        var id = rarity + level * 100;
        return EquipmentUpInfoDictionary.Contain(id) ? EquipmentUpInfoDictionary.GetParam(id) : null;
    }
}
