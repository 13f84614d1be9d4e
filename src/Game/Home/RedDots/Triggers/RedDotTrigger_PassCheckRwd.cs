namespace Proj_pavik;

/// <summary>A level of the pass waits to pay.</summary>
[RedDot(RedDotType.PassCheckRwd)]
public sealed class RedDotTrigger_PassCheckRwd : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.PassCheckUI, showMessage: false)
            && PassCheckControl.I.rewardDic.Values.TakeWhile(static row => row.needLv <= PassCheckControl.I.CurLv).Any(static row => PassCheckControl.I.CanTake(row.needLv));
}
