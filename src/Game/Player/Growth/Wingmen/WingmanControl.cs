namespace Proj_pavik;

/// <summary>The player's wingmen: which there are, how they grow and which fly.</summary>
public sealed class WingmanControl : RichControlBase<WingmanControl>
{
    /// <summary>The id of the wingman in that place; 0 when it is empty.</summary>
    public int GetCurrentUseWingman(int place) => SetDataManager.Instance.GetData($"CurrentUseWingman_{place}");

    /// <summary>0 for one that the player does not have.</summary>
    public int GetWingmanLevel(int wingmanId) => 0;

    public int GetWingmanStar(int wingmanId) => 1;

    public void SetWingmanLevel(int wingmanId, int level) { }

    /// <summary>A wingman that the player has already comes as something else, and false.</summary>
    public bool AddWingman(int wingmanId, ItemWayInfo way) => false;
}
