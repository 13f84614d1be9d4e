namespace Proj_pavik;

/// <summary>The base of badges (red dots) on buttons. A badge is shown while there is something new or something to take for one of its kinds.</summary>
public abstract class RedDotItemBase : Component
{
    public RedDotType[]? redDotTypes;

    /// <summary>The object that is shown; if it has a <see cref="KitBadge"/>, this also shows the number of things.</summary>
    public SceneObject? redDotObj;

    private RedDotBadge shownBadge;

    /// <summary>Checks whether the badge has to be shown, and updates it even if nothing has changed.</summary>
    public void CheckRedDot() => SetData(GetBadge(), force: true);

    /// <summary>Called when something of the badge's kinds may have changed.</summary>
    public virtual void OnNotified() => SetData(GetBadge(), force: false);

    public void SetData(RedDotBadge badge, bool force)
    {
        if (!force && badge == shownBadge)
            return;
        shownBadge = badge;
        if (redDotObj?.GetComponent<KitBadge>() is { } view)
            view.Show(badge);
        else
            redDotObj?.SetActive(badge != RedDotBadge.None);
    }

    protected virtual RedDotBadge GetBadge() => RedDotCtr.I.GetBadge(redDotTypes);

    protected override void OnCreated() => RedDotCtr.I.RegisterRedDot(redDotTypes, this);

    protected override void OnStarted() => CheckRedDot();

    protected override void OnDestroyed() => RedDotCtr.I.UnregisterRedDot(this);
}
