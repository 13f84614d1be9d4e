namespace Ferrox.RedDot;

/// <summary>Decides whether one kind of red dot is shown. Subclasses need the attribute <see cref="RedDotTrigger"/>.</summary>
public abstract class RedDotTriggerBase
{
    public virtual bool ShowRedDot(RedDotArgsBase? args) => false;
}
