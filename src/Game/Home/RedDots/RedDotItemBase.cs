namespace Proj_pavik;

/// <summary>A badge that shows while one of its kinds has something to tell.</summary>
public abstract class RedDotItemBase : Component
{
    public RedDotType[]? redDotTypes;

    private bool isShow;

    /// <summary>Looks whether it has to show, and shows it even if nothing has changed.</summary>
    public virtual void CheckRedDot() => SetData(RedDotCtr.I.Check(redDotTypes), force: true);

    /// <summary>Something of its kinds may have changed.</summary>
    /// <param name="args">Which one of them; any without it.</param>
    public virtual void OnNotified(RedDotArgsBase? args) => SetData(RedDotCtr.I.Check(redDotTypes, args), force: false);

    public void SetData(bool show, bool force)
    {
        if (!force && show == isShow)
            return;
        SetRedDotActive(show);
        isShow = show;
    }

    protected override void OnCreated() => RedDotCtr.I.RegisterRedDot(redDotTypes, this);

    protected override void OnStarted() => CheckRedDot();

    protected override void OnDestroyed() => RedDotCtr.I.UnregisterRedDot(this);

    protected abstract void SetRedDotActive(bool show);
}
