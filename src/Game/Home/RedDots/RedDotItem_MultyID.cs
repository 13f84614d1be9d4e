namespace Proj_pavik;

/// <summary>One badge for several things, each with its own kind and id.</summary>
public sealed class RedDotItem_MultyID : RedDotItemBase
{
    public MultyRedDot[] multyRedDots = [];

    protected override RedDotSign GetSign()
    {
        var sign = RedDotSign.None;
        foreach (var one in multyRedDots)
            sign = RedDotCtr.I.GetSign(one.redDotType, one.GetArgs(), sign);
        return sign;
    }

    protected override void OnCreated()
    {
        foreach (var one in multyRedDots)
            one.SetData();
        RedDotCtr.I.RegisterRedDot([.. multyRedDots.Select(static one => one.redDotType)], this);
    }
}
