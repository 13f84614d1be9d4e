namespace Proj_pavik;

/// <summary>Shown while the player can play a ranked match for free and win a box in it.</summary>
[RedDot(RedDotType.Pvp_Play)]
public sealed class RedDotTrigger_PvpPlay : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => PvpMatchControl.I.CheckPvpPlayRedDot();
}
