namespace Proj_pavik;

/// <summary>Matches against other players.</summary>
public sealed class PvpMatchControl : RichControlBase<PvpMatchControl>
{
    public void ResetSurPvpRewards() { }

    public void SetSurPvpWinTime(int count) { }
}
