namespace Proj_pavik;

/// <summary>What the hangar shows of a ship: its name, pictures, price and rarity.</summary>
/// <remarks>Nothing reads colors, EffectID, weaponIDs and unlockDesc.</remarks>
public sealed class ShipShowData : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string name = "";

    /// <summary>The effect around the ship in battle, below "Effect/Scene/".</summary>
    public string shoujidian = "";

    public int Rare;
    public int RareColor;

    /// <summary>The stage of the ship's trial flight.</summary>
    public int MissionID;

    /// <summary>The row of <see cref="PlayerShip"/> that the player flies in the trial flight.</summary>
    public int Trial;

    /// <summary>How the player can get the ship without collecting its plans: 1 for other items, 3 in an event.</summary>
    public int buyType;

    /// <summary>The price, if <see cref="buyType"/> is 1: pairs of item id and count. If it is 3, the <see cref="ActType"/> of the event.</summary>
    public int[] purchaseInfo = [];

    public string icon = "";

    /// <summary>The pictures of the ship: below 3 stars, below 8 stars, and from 8 stars on.</summary>
    public string[] sprite = [];

    public byte[] colors = [];
    public int EffectID;
    public int[] weaponIDs = [];

    /// <summary>The price for unlocking the ship: pairs of item id and count.</summary>
    public int[] unlockItem = [];

    public string unlockDesc = "";
    public EquipmentProperties[] LevelEffects = [];

    /// <summary>The level at which the ship gets each of its <see cref="LevelEffects"/>.</summary>
    public int[] Unlock = [];
}
