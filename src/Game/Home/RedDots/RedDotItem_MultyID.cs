namespace Proj_pavik;

/// <summary>One badge for several things of different kinds.</summary>
public sealed class RedDotItem_MultyID : RedDotItemBase
{
    public MultyRedDot[] multyRedDots = [];

    public override void CheckRedDot()
    {
        var sign = RedDotSign.None;
        foreach (var one in multyRedDots)
            sign = RedDotCtr.I.GetSign(one.redDotType, one.GetArgs(), sign);
        SetData(sign, force: true);
    }

    /// <inheritdoc cref="RedDotItem_ByID.OnNotified"/>
    public override void OnNotified(RedDotArgsBase? args) => CheckRedDot();

    protected override void OnCreated()
    {
        foreach (var one in multyRedDots)
            one.SetData();
        RedDotCtr.I.RegisterRedDot([.. multyRedDots.Select(static one => one.redDotType)], this);
    }
}
