namespace Proj_pavik;

/// <summary>An item that the player can take into a battle.</summary>
/// <remarks>Nothing reads itemName and useEffect.</remarks>
public sealed class SupportItem : ConfigRow
{
    /// <summary>The battles for which the item is: 0 for the campaign and ranked matches, 1 for survival matches.</summary>
    public int itemType;

    public string itemName = "";

    /// <summary>The mission that unlocks the item; 0 for none.</summary>
    public int LevelLimit;

    public int useEffect;
}
