namespace Proj_pavik;

/// <summary>To be put on a window that shows new things of its kinds. When the window opens, the player counts as having seen these things.</summary>
public sealed class RedDotItem_MarkSeen : RedDotItemBase
{
    public override void OnNotified()
    {
        if (IsRunning)
            RedDotCtr.I.MarkAllSeen(redDotTypes);
    }

    protected override void OnEnabled() => RedDotCtr.I.MarkAllSeen(redDotTypes);

    protected override void OnStarted() { }
}
