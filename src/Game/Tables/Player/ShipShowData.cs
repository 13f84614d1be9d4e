namespace Proj_pavik;

/// <summary>A ship as the hangar shows it.</summary>
/// <remarks>Nothing reads colors, EffectID, weaponIDs and unlockDesc.</remarks>
public sealed class ShipShowData : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string name = "";

    /// <summary>The effect around the ship in battle, below "Effect/Scene/".</summary>
    public string shoujidian = "";

    public int Rare;
    public int RareColor;

    /// <summary>The stage of its trial flight.</summary>
    public int MissionID;

    /// <summary>The row of the player's ships flown there.</summary>
    public int Trial;

    /// <summary>How to get it without plans: 1 for items, 3 in an activity.</summary>
    public int buyType;

    /// <summary>Item and count, in turn, or the <see cref="ActType"/>.</summary>
    public int[] purchaseInfo = [];

    public string icon = "";

    /// <summary>Its pictures below star 3, below star 8 and above.</summary>
    public string[] sprite = [];

    public byte[] colors = [];
    public int EffectID;
    public int[] weaponIDs = [];

    /// <summary>What it costs: item and count, in turn.</summary>
    public int[] unlockItem = [];

    public string unlockDesc = "";
    public EquipmentProperties[] LevelEffects = [];

    /// <summary>The level that unlocks each of them.</summary>
    public int[] Unlock = [];
}
