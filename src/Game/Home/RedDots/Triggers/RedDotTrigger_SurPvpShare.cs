namespace Proj_pavik;

/// <summary>Telling others of survival has brought something to take.</summary>
[RedDot(RedDotType.SurPvpShare)]
public sealed class RedDotTrigger_SurPvpShare : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => PvpMatchControl.I.CheckHasShareObtain();
}
