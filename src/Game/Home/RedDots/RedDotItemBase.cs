namespace Proj_pavik;

/// <summary>A badge that shows while one of its kinds has something to tell.</summary>
public abstract class RedDotItemBase : Component
{
    public RedDotType[]? redDotTypes;

    /// <summary>What is shown; a <see cref="KitBadge"/> also tells how many things wait.</summary>
    public SceneObject? redDotObj;

    private RedDotSign shown;

    /// <summary>Looks whether it has to show, and shows it even if nothing has changed.</summary>
    public void CheckRedDot() => SetData(GetSign(), force: true);

    /// <summary>Something of its kinds may have changed.</summary>
    public virtual void OnNotified() => SetData(GetSign(), force: false);

    public void SetData(RedDotSign sign, bool force)
    {
        if (!force && sign == shown)
            return;
        shown = sign;
        if (redDotObj?.GetComponent<KitBadge>() is { } badge)
            badge.Show(sign);
        else
            redDotObj?.SetActive(sign != RedDotSign.None);
    }

    protected virtual RedDotSign GetSign() => RedDotCtr.I.GetSign(redDotTypes);

    protected override void OnCreated() => RedDotCtr.I.RegisterRedDot(redDotTypes, this);

    protected override void OnStarted() => CheckRedDot();

    protected override void OnDestroyed() => RedDotCtr.I.UnregisterRedDot(this);
}
