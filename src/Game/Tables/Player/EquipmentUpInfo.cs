namespace Proj_pavik;

/// <summary>A level of equipment of one rarity. The id is the rarity, plus 100 for each level.</summary>
/// <remarks>Nothing reads Level and Rare.</remarks>
public sealed class EquipmentUpInfo : ConfigRow
{
    public int Level;
    public int Rare;

    /// <summary>The experience that a piece needs to come from the level before to this one.</summary>
    public int Exp;

    /// <summary>By how much the level increases the attack of a piece, in ten-thousandths.</summary>
    public int Effect1;

    /// <summary>By how much the level increases the health that a piece adds, in ten-thousandths.</summary>
    public int Effect2;

    /// <summary>Returns the row of a level for pieces of the given rarity; null if there is no such level.</summary>
    public static EquipmentUpInfo? FindByRarityAndLevel(int rarity, int level)
    {
        var id = rarity + level * 100;
        return EquipmentUpInfoDictionary.Contain(id) ? EquipmentUpInfoDictionary.GetParam(id) : null;
    }
}
