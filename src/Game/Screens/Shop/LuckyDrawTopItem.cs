namespace Proj_pavik.UI.MainMenu;

/// <summary>A milestone of the lucky wheel: the reward for a number of turns. A tap takes the reward or, if it isn't earned yet, shows its details.</summary>
public sealed class LuckyDrawTopItem : BaseItem
{
    private FortuneWheelTop wheelCycle = null!;
    private int step;
    private Func<bool> canTakeReward = null!;

    private static LuckyDrawControl Wheel => LuckyDrawControl.I;

    private UserItemData Reward => TempDataManager.SplitRewards(wheelCycle.Rewards).ElementAtOrDefault(step);

    /// <param name="mayTake">Returns whether the player may take the reward now. While the wheel turns, this isn't possible.</param>
    public void SetData(FortuneWheelTop cycle, int step, Func<bool> mayTake)
    {
        wheelCycle = cycle;
        this.step = step;
        canTakeReward = mayTake;
        Refresh();
    }

    public override void Refresh()
    {
        if (STRItemDictionary.GetParam(Reward.ID) is { } row)
            Get<KitCell>("Cell").Show(row.Rate, row.Sprite, $"x{Reward.Num}");
        Get<KitCell>("Cell").HasTick = Wheel.IsAccumulateRewardObtained(wheelCycle.id, step);
        Get("Light").SetActive(Wheel.CanClaimMilestone(wheelCycle, step));
        var need = wheelCycle.NeedCount[step];
        Get<Text>("Turns").Content = step == wheelCycle.NeedCount.Length - 1 ? LangText.GetFormat("Wheel_Turns", need) : $"{need}";
        Get<Text>("Turns").Color = Wheel.CurRollCount >= need ? Color.White : Color.FromBytes(185, 200, 246);
    }

    protected override void Awake() => Get<Button>("Cell").AddClick(Press);

    private void Press()
    {
        if (!Wheel.CanClaimMilestone(wheelCycle, step))
            UserItemControl.I.CheckItemDetail(Reward.ID);
        else if (canTakeReward())
            DoReceive();
    }

    private void DoReceive()
    {
        Wheel.ReceiveAccumulateReward(wheelCycle.id, step);
        Refresh();
        RedDotCtr.I.NotifyAll(RedDotType.LuckyDrawFree);
    }
}
