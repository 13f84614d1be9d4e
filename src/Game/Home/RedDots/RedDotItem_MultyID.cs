namespace Proj_pavik;

/// <summary>One badge for several things of different kinds.</summary>
public sealed class RedDotItem_MultyID : RedDotItemBase
{
    public MultyRedDot[] multyRedDots = [];
    public SceneObject? redDotObj;

    public override void CheckRedDot() => SetRedDotActive(Array.Exists(multyRedDots, static one => RedDotCtr.I.Check(one.redDotType, one.GetArgs())));

    /// <inheritdoc cref="RedDotItem_ByID.OnNotified"/>
    public override void OnNotified(RedDotArgsBase? args) => CheckRedDot();

    protected override void OnCreated()
    {
        foreach (var one in multyRedDots)
            one.SetData();
        RedDotCtr.I.RegisterRedDot([.. multyRedDots.Select(static one => one.redDotType)], this);
    }

    protected override void SetRedDotActive(bool show) => redDotObj?.SetActive(show);
}
