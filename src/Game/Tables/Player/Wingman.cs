namespace Proj_pavik;

/// <summary>A small ship that flies beside the player's.</summary>
/// <remarks>Nothing reads SkinName and UnlockDesc.</remarks>
public sealed class Wingman : ConfigRow
{
    /// <summary>What comes instead of one that the player has: item and count.</summary>
    public int[] ExtraId = [];

    /// <summary>What it costs: item and count, in turn.</summary>
    public int[] unlockItem = [];

    /// <summary>A text's key.</summary>
    public string Name = "";

    /// <summary>Its pictures below star 3, below star 8 and above.</summary>
    public string[] Sprite = [];

    public string Icon = "";

    /// <summary>The stage of its trial flight.</summary>
    public int MissionID;

    /// <summary>The row of <see cref="WingmanStarPro"/> flown there.</summary>
    public int Trial;

    /// <summary>How it is bought: 1 with items, 2 in the store.</summary>
    public int buyType;

    public int[] purchaseInfo = [];

    /// <summary>Its model's template, below "MiniShip_Player/".</summary>
    public string Prefab = "";

    public string SkinName = "";
    public float Scale = 1;
    public int Rare;
    public int RareColor;
    public EquipmentProperties[] LevelEffects = [];

    /// <summary>The level that unlocks each of them.</summary>
    public int[] Unlock = [];

    public int StarMax;
    public string UnlockDesc = "";

    /// <summary>Where it flies on the home screen.</summary>
    public Vector3 WingmanPos;
}
