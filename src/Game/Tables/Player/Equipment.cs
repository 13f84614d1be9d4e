namespace Proj_pavik;

/// <summary>A kind of equipment.</summary>
/// <remarks>Nothing reads Gmax and Rmax.</remarks>
public sealed class Equipment : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string name = "";

    public string icon = "";

    /// <summary>Where it is worn, 1 to 8.</summary>
    public int part;

    public int Rare;
    public EquipmentProperties[] BaseProperties = [];
    public EquipmentRoll[] ExtraRollPool = [];

    /// <summary>Its skill; 0 for none.</summary>
    public int BuffID;

    public int Gmax;
    public int Rmax;

    /// <summary>What merging costs: item and count.</summary>
    public int[] mixConsume = [];

    /// <summary>What taking it apart gives: item and count, in turn.</summary>
    public int[] splitRwds = [];

    /// <summary>Its suit; 0 for none.</summary>
    public int suitPropID;

    /// <summary>The experience it gives to another piece.</summary>
    public int Expgain;

    /// <summary>Its highest level.</summary>
    public int Level;

    /// <summary>None for a piece that belongs to no suit.</summary>
    public SuitProp? Suit => SuitPropDictionary.Contain(suitPropID) ? SuitPropDictionary.GetParam(suitPropID) : null;

    /// <summary>What it gives of an attribute before any level. A part gives only some of them, and its level raises no others.</summary>
    public int GetBase(EquipmentEnum kind) => Array.Find(BaseProperties, property => property.Key == kind && property.Value > 0).Value;
}
