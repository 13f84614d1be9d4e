namespace Proj_pavik.UI.MainMenu;

/// <summary>A milestone of the lucky wheel: the reward for a number of turns. A tap takes the reward, or shows its details as long as the player hasn't earned it.</summary>
public sealed class LuckyDrawTopItem : BaseItem
{
    private FortuneWheelTop cycle = null!;
    private int step;
    private Func<bool> mayTake = null!;

    private static LuckyDrawControl Wheel => LuckyDrawControl.I;

    private UserItemData Reward => TempDataManager.SplitRewards(cycle.Rewards).ElementAtOrDefault(step);

    /// <param name="mayTake">Returns whether the player may take the reward now. While the wheel turns, this isn't possible.</param>
    public void SetData(FortuneWheelTop cycle, int step, Func<bool> mayTake)
    {
        this.cycle = cycle;
        this.step = step;
        this.mayTake = mayTake;
        Refresh();
    }

    public override void Refresh()
    {
        if (STRItemDictionary.GetParam(Reward.ID) is { } row)
            Get<KitCell>("Cell").Show(row.Rate, row.Sprite, $"x{Reward.Num}");
        Get<KitCell>("Cell").IsTaken = Wheel.IsAccumulateRewardObtained(cycle.id, step);
        Get("Light").SetActive(Wheel.CanGetAccumulateReward(cycle, step));
        var need = cycle.NeedCount[step];
        Get<Text>("Turns").Content = step == cycle.NeedCount.Length - 1 ? LangText.GetFormat("Wheel_Turns", need) : $"{need}";
        Get<Text>("Turns").Color = Wheel.CurRollCount >= need ? Color.White : Color.FromBytes(185, 200, 246);
    }

    protected override void Awake() => Get<Button>("Cell").AddClick(Press);

    private void Press()
    {
        if (!Wheel.CanGetAccumulateReward(cycle, step))
            UserItemControl.I.CheckItemDetail(Reward.ID);
        else if (mayTake())
            DoReceive();
    }

    private void DoReceive()
    {
        Wheel.ReceiveAccumulateReward(cycle.id, step);
        Refresh();
        RedDotCtr.I.NotifyAll(RedDotType.LuckyDrawFree);
    }
}
