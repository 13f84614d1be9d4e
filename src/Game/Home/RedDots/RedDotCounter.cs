namespace Proj_pavik;

/// <summary>Decides a kind of things to take or to read. A badge tells how many there are of all its kinds.</summary>
public abstract class RedDotCounter : RedDotTriggerBase
{
    public sealed override bool ShowRedDot(RedDotArgsBase? args) => CountRedDot(args) > 0;

    /// <param name="args">Which one of them; all without it.</param>
    public abstract int CountRedDot(RedDotArgsBase? args);
}
