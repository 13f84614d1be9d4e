/*
 * Stores nothing, so the index for a payId reads as 0 even after a set.
 */
namespace Proj_pavik;

/// <summary>The activity around ship parts.</summary>
[StandIn("events")]
public sealed class PieceActControl : RichControlBase<PieceActControl>
{
    public int GetPayMissionIndex(int payId) => 0;

    public void SetPayMissionIndex(int payId, int index) { }
}
