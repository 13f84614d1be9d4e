namespace Proj_pavik;

/// <summary>The player's military rank.</summary>
public sealed class MilitaryControl : RichControlBase<MilitaryControl>
{
    public int GetCurrentMilitaryId() => 1;
}
