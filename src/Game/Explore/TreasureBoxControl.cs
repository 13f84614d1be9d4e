namespace Proj_pavik;

[StandIn("explore mode")]
public sealed class TreasureBoxControl : RichControlBase<TreasureBoxControl>
{
    /// <summary>Whether a box is ready to be taken.</summary>
    public bool CheckBoxClaim() => false;

    /// <summary>0 locked, 1 empty, 2 opening, 3 ready.</summary>
    public int GetBoxState(int slot) => 0;
}
