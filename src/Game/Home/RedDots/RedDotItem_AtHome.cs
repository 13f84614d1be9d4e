namespace Proj_pavik;

/// <summary>A badge on the home screen. At most six of them are shown at once; others wait until a more urgent one has disappeared.</summary>
public sealed class RedDotItem_AtHome : RedDotItemBase
{
    private const int MaxVisibleBadges = 6;

    /// <summary>The urgency of the badge; the lowest number is the most urgent.</summary>
    public int Rank;

    private RedDotBadge latestBadge;

    private static List<RedDotItem_AtHome> All => PerGame<List<RedDotItem_AtHome>>.Instance;

    public override void OnNotified()
    {
        latestBadge = GetBadge();
        var calling = 0;
        foreach (var badge in All)
        {
            var shown = badge.latestBadge;
            if (shown.NeedsAttention)
            {
                calling++;
                if (calling > MaxVisibleBadges)
                    shown = RedDotBadge.None;
            }

            badge.SetData(shown, force: false);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        All.Add(this);
        All.Sort(static (one, other) => one.Rank.CompareTo(other.Rank));
    }

    protected override void OnStarted() => OnNotified();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        All.Remove(this);
    }
}
