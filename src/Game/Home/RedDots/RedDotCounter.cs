namespace Proj_pavik;

/// <summary>The base of triggers for things that the player can take or read. The badge shows how many there are.</summary>
public abstract class RedDotCounter : RedDotTriggerBase
{
    public sealed override bool ShowRedDot(RedDotArgsBase? args) => CountRedDot(args) > 0;

    /// <param name="args">The thing that is asked about; null for all.</param>
    public abstract int CountRedDot(RedDotArgsBase? args);
}
