namespace Proj_pavik;

/// <summary>The base of triggers for things that the player can take or read. The badge shows how many there are.</summary>
public abstract class CountingRedDotTrigger : RedDotTriggerBase
{
    public sealed override bool ShowRedDot(RedDotArgsBase? args) => GetBadgeCount(args) > 0;

    /// <param name="args">The thing that is asked about; null for all.</param>
    public abstract int GetBadgeCount(RedDotArgsBase? args);
}
