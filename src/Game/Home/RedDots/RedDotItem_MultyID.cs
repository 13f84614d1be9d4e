/*
 * Registers one badge under the kinds of all its entries and merges their triggers' answers
 * whenever it is checked.
 */
namespace Proj_pavik;

/// <summary>One badge for several things, each with its own kind and id.</summary>
public sealed class RedDotItem_MultyID : RedDotItemBase
{
    public MultyRedDot[] multyRedDots = [];

    protected override RedDotBadge GetBadge()
    {
        var badge = RedDotBadge.None;
        // Counts add up: entries with 2 and 3 show 5.
        foreach (var one in multyRedDots)
            badge = RedDotCtr.I.AddToBadge(one.redDotType, one.GetArgs(), badge);
        return badge;
    }

    protected override void OnCreated()
    {
        // Has to run before the first check: until then GetArgs returns null, which asks about all
        // things of a kind.
        foreach (var one in multyRedDots)
            one.SetData();
        RedDotCtr.I.RegisterRedDot([.. multyRedDots.Select(static one => one.redDotType)], this);
    }
}
