namespace Proj_pavik;

/// <summary>Matches against other players.</summary>
[StandIn("player versus player")]
public sealed class PvpMatchControl : RichControlBase<PvpMatchControl>
{
    public void ResetSurPvpRewards() { }

    public void SetSurPvpWinTime(int count) { }
}
