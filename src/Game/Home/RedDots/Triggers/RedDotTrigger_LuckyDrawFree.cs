namespace Proj_pavik;

/// <summary>The lucky wheel can be turned, or one of its milestones waits to be taken.</summary>
[RedDot(RedDotType.LuckyDrawFree)]
public sealed class RedDotTrigger_LuckyDrawFree : RedDotTriggerBase
{
    private static LuckyDrawControl Wheel => LuckyDrawControl.I;

    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.LuckyDrawUI, showMessage: false)
            && (Wheel.HasAccumulateRewardCanGet() || (Wheel.HasLuckyDrawCount && CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_LuckyDrawFreeTime) < 1));
}
