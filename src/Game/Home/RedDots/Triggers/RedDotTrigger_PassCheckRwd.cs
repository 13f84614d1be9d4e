namespace Proj_pavik;

/// <summary>Levels of the pass that wait to pay.</summary>
[RedDot(RedDotType.PassCheckRwd)]
public sealed class RedDotTrigger_PassCheckRwd : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args) => HomeControl.CheckJumpUI(UIEnum.PassCheckUI, showMessage: false)
        ? PassCheckControl.I.rewardDic.Values.TakeWhile(static row => row.needLv <= PassCheckControl.I.CurLv).Count(static row => PassCheckControl.I.CanTake(row.needLv))
        : 0;
}
