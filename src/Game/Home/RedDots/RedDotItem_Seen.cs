namespace Proj_pavik;

/// <summary>Stands in a window that shows what is new of its kinds: whoever has it before him has looked at that.</summary>
public sealed class RedDotItem_Seen : RedDotItemBase
{
    public override void OnNotified()
    {
        if (IsRunning)
            RedDotCtr.I.Look(redDotTypes);
    }

    protected override void OnEnabled() => RedDotCtr.I.Look(redDotTypes);

    protected override void OnStarted() { }
}
