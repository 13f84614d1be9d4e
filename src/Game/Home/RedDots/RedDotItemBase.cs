namespace Proj_pavik;

/// <summary>The base of badges (red dots) on buttons. A badge is shown while there is something new or something to take for one of its kinds.</summary>
public abstract class RedDotItemBase : Component
{
    public RedDotType[]? redDotTypes;

    /// <summary>The object that is shown; if it has a <see cref="KitBadge"/>, this also shows the number of things.</summary>
    public SceneObject? redDotObj;

    private RedDotSign shown;

    /// <summary>Checks whether the badge has to be shown, and updates it even if nothing has changed.</summary>
    public void CheckRedDot() => SetData(GetSign(), force: true);

    /// <summary>Called when something of the badge's kinds may have changed.</summary>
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
