namespace Proj_pavik;

/// <summary>Counts the rewards that can be taken in one event, or in all of them.</summary>
[RedDot(RedDotType.Event)]
public sealed class RedDotTrigger_Event : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args)
        => args is RDT_Args_ID one ? ActivitySystem.I.GetTargetActivityInfo(one.ID)?.CountRedDot() ?? 0 : ActivitySystem.I.GetEntries().Sum(static activity => activity.CountRedDot());
}
