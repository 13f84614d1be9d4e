namespace Proj_pavik;

/// <summary>What wearing several pieces of one suit gives.</summary>
public sealed class SuitProp : ConfigRow
{
    public int equipType;

    /// <summary>A text's key.</summary>
    public string propName = "";

    /// <summary>For two pieces.</summary>
    public EquipmentProperties propEffect2;

    /// <summary>For four pieces of a suit without a skill.</summary>
    public EquipmentProperties propEffect4;

    /// <summary>The skill for four pieces; 0 for none.</summary>
    public int buffID;
}
