namespace Proj_pavik;

/// <summary>Counts the levels of the season pass whose reward can be taken.</summary>
[RedDot(RedDotType.PassCheckRwd)]
public sealed class RedDotTrigger_PassCheckRwd : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
    {
        if (!HomeControl.CheckJumpUI(UIEnum.PassCheckUI, showMessage: false))
            return 0;
        return PassCheckControl.I.rewardDic.Values
            .TakeWhile(static row => row.needLv <= PassCheckControl.I.CurLv)
            .Count(static row => PassCheckControl.I.HasUnclaimedReward(row.needLv));
    }
}
