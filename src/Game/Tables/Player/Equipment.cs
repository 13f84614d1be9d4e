namespace Proj_pavik;

/// <summary>A kind of equipment.</summary>
/// <remarks>Nothing reads Gmax and Rmax.</remarks>
public sealed class Equipment : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string name = "";

    public string icon = "";

    /// <summary>The part of the ship for which the equipment is, from 1 to 8.</summary>
    public int part;

    public int Rare;
    public EquipmentProperties[] BaseProperties = [];
    public EquipmentRoll[] ExtraRollPool = [];

    /// <summary>The skill of the equipment; 0 for none.</summary>
    public int BuffID;

    public int Gmax;
    public int Rmax;

    /// <summary>The price for merging another piece into this one: item id and count. The game only shows it, because merging isn't offered.</summary>
    public int[] mixConsume = [];

    /// <summary>What the player gets in exchange for the equipment, which is destroyed: pairs of item id and count.</summary>
    public int[] splitRwds = [];

    /// <summary>The suit (set) to which the equipment belongs; 0 for none.</summary>
    public int suitPropID;

    /// <summary>The experience that another piece gains if the player uses up this equipment to improve it.</summary>
    public int Expgain;

    /// <summary>The highest level that the equipment can reach.</summary>
    public int Level;

    /// <summary>The row of the suit to which the equipment belongs; null if it belongs to none.</summary>
    public SuitProp? Suit => SuitPropDictionary.Contain(suitPropID) ? SuitPropDictionary.GetParam(suitPropID) : null;

    /// <summary>How much of an attribute the equipment adds before its first level. Levels only raise attributes that the equipment already has.</summary>
    public int GetBaseValue(EquipmentEnum kind) => Array.Find(BaseProperties, property => property.Key == kind && property.Value > 0).Value;
}
