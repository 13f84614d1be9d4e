namespace Pavik.Engine;

/// <summary>Tells when its object is taken apart, also one that was never switched on, of which components hear nothing.</summary>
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
