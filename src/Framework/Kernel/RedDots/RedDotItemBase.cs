namespace Ferrox.RedDot;

/// <summary>
/// A part of the interface that shows a red dot (a mark for something new) while one of its kinds is active.
/// This game has a <c>RedDotItemBase</c> of its own.
/// </summary>
public abstract class RedDotItemBase : Component
{
    /// <summary>The kinds of red dots that the item shows. <see cref="SaveRedDotTyoes"/> has to set them.</summary>
    public int[]? redDotTypes;

    /// <summary>Whether the dot was shown after the last call of <see cref="RefreshRedDot"/>.</summary>
    public bool LastShown { get; private set; }

    /// <summary>Refreshes the dot even if nothing has changed.</summary>
    public void CheckRedDot() => SetState(FerroxEntry.GetModule<RedDotModule>().IsAnyShown(redDotTypes, null), force: true);

    internal void SetState(bool shown, bool force)
    {
        if (!force && shown == LastShown)
            return;
        RefreshRedDot(shown);
        LastShown = shown;
    }

    protected override void OnCreated()
    {
        SaveRedDotTyoes();
        FerroxEntry.GetModule<RedDotModule>().RegisterItem(redDotTypes, this);
    }

    protected override void OnStarted() => CheckRedDot();

    protected override void OnDestroyed() => FerroxEntry.HaveModule<RedDotModule>()?.UnregisterItem(this);

    protected abstract void SaveRedDotTyoes();

    protected abstract void RefreshRedDot(bool shown);
}
