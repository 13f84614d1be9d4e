namespace Proj_pavik;

/// <summary>Something waits in an event.</summary>
[RedDot(RedDotType.Event)]
public sealed class RedDotTrigger_Event : RedDotTriggerOfEach
{
    protected override bool CheckOne(int id) => ActivitySystem.I.GetTargetActivityInfo(id)?.ShowRedDot() ?? false;

    protected override bool CheckAll() => ActivitySystem.I.GetEntries().Any(static activity => activity.ShowRedDot());
}
