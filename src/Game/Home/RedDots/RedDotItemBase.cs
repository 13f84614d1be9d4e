namespace Proj_pavik;

/// <summary>A badge that shows while one of its kinds has something to tell.</summary>
public abstract class RedDotItemBase : Component
{
    public RedDotType[]? redDotTypes;

    /// <summary>What is shown; a <see cref="KitBadge"/> turns into an arrow where something could only grow.</summary>
    public SceneObject? redDotObj;

    private RedDotSign shown;

    /// <summary>Looks whether it has to show, and shows it even if nothing has changed.</summary>
    public virtual void CheckRedDot() => SetData(RedDotCtr.I.GetSign(redDotTypes), force: true);

    /// <summary>Something of its kinds may have changed.</summary>
    /// <param name="args">Which one of them; any without it.</param>
    public virtual void OnNotified(RedDotArgsBase? args) => SetData(RedDotCtr.I.GetSign(redDotTypes, args), force: false);

    public void SetData(RedDotSign sign, bool force)
    {
        if (!force && sign == shown)
            return;
        shown = sign;
        redDotObj?.GetComponent<KitBadge>()?.IsArrow = sign == RedDotSign.Growth;
        redDotObj?.SetActive(sign != RedDotSign.None);
    }

    protected override void OnCreated() => RedDotCtr.I.RegisterRedDot(redDotTypes, this);

    protected override void OnStarted() => CheckRedDot();

    protected override void OnDestroyed() => RedDotCtr.I.UnregisterRedDot(this);
}
