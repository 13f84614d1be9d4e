namespace Proj_pavik;

/// <summary>A condition pack is on offer.</summary>
[RedDot(RedDotType.ConPack_NotTap)]
public sealed class RedDotTrigger_ConPack : RedDotTriggerOfEach
{
    protected override bool CheckOne(int group) => ConPackControl.I.GetCount(group) > 0;

    protected override bool CheckAll() => CheckOne(0) || CheckOne(1);
}
