namespace Proj_pavik;

/// <summary>The store for ship parts.</summary>
[StandIn("shop")]
public sealed class PieceStoreControl : RichControlBase<PieceStoreControl>
{
    /// <summary>What the week's pack brings.</summary>
    public List<UserItemData> WeekRewards => [];

    public void ResetFreeState() { }

    public void ResetPiecePackState() { }
}
