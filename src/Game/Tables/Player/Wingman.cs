namespace Proj_pavik;

/// <summary>A wingman: a small ship that flies beside the player's ship.</summary>
/// <remarks>Nothing reads SkinName and UnlockDesc.</remarks>
public sealed class Wingman : ConfigRow
{
    /// <summary>What the player gets instead of a second copy of the wingman: item id and count.</summary>
    public int[] ExtraId = [];

    /// <summary>The price for unlocking the wingman: pairs of item id and count.</summary>
    public int[] unlockItem = [];

    /// <summary>The key of a localised text.</summary>
    public string Name = "";

    /// <summary>The pictures of the wingman: below 3 stars, below 8 stars, and from 8 stars on.</summary>
    public string[] Sprite = [];

    public string Icon = "";

    /// <summary>The stage in which the player can try the wingman.</summary>
    public int MissionID;

    /// <summary>The row of <see cref="WingmanStarPro"/> for the wingman in the trial flight.</summary>
    public int Trial;

    /// <summary>How the player can buy the wingman: 1 for items, 2 in the store.</summary>
    public int buyType;

    public int[] purchaseInfo = [];

    /// <summary>The template of the model; the path is below "MiniShip_Player/".</summary>
    public string Prefab = "";

    public string SkinName = "";
    public float Scale = 1;
    public int Rare;
    public int RareColor;
    public EquipmentProperties[] LevelEffects = [];

    /// <summary>The level at which the wingman gets each of its additional effects.</summary>
    public int[] Unlock = [];

    public int StarMax;
    public string UnlockDesc = "";

    /// <summary>The position of the wingman on the home screen.</summary>
    public Vector3 WingmanPos;
}
