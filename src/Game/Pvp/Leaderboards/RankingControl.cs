namespace Proj_pavik;

/// <summary>The leaderboards.</summary>
public sealed class RankingControl : RichControlBase<RankingControl>
{
    /// <summary>Whoever does not play falls behind.</summary>
    public void RankFalldown() { }
}
