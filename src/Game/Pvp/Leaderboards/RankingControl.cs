namespace Proj_pavik;

/// <summary>The leaderboards.</summary>
[StandIn("player versus player")]
public sealed class RankingControl : RichControlBase<RankingControl>
{
    /// <summary>Whoever does not play falls behind.</summary>
    public void RankFalldown() { }
}
