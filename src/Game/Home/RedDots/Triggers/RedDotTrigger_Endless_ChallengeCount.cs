namespace Proj_pavik;

/// <summary>Shown until the player has looked at the endless lane today.</summary>
[RedDot(RedDotType.Endless_PlayTime)]
public sealed class RedDotTrigger_Endless_ChallengeCount : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => ChallengeControl.IsEndlessAvailable && DailyDataControl.I.GetData(StrConst.EndlessRedDotHasShow) == 0;
}
