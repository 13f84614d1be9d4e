namespace Pavik.Engine;

/// <summary>Tells listeners when its object is destroyed, even if the object was never active; OnDestroyed is not called in that case.</summary>
public sealed class EndNotice : Component
{
    public event Action? Ended;

    internal override void LosePlace()
    {
        if (!IsDestroyed || Ended is null)
            return;
        ComponentLife.Guard(this, static notice => ((EndNotice)notice).Ended?.Invoke());
        Ended = null;
    }
}
