namespace Proj_pavik;

public sealed class UserItemControl : RichControlBase<UserItemControl>
{
    /// <summary>How many of the item the player has.</summary>
    public int GetItemNum(int id) => 0;
}
