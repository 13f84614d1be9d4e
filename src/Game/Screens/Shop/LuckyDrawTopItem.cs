namespace Proj_pavik.UI.MainMenu;

/// <summary>A milestone of the lucky wheel: the reward for a number of turns. A tap takes the reward or, if it isn't earned yet, shows its details.</summary>
public sealed class LuckyDrawTopItem : BaseItem
{
    private FortuneWheelTop wheelCycle = null!;
    private int milestoneIndex;
    private Func<bool> isClaimingAllowed = null!;

    private static LuckyDrawControl LuckyDrawControl => LuckyDrawControl.I;

    private UserItemData Reward => TempDataManager.SplitRewards(wheelCycle.Rewards).ElementAtOrDefault(milestoneIndex);

    /// <param name="mayTake">Returns whether the player may take the reward now. While the wheel turns, this isn't possible.</param>
    public void SetData(FortuneWheelTop cycle, int step, Func<bool> mayTake)
    {
        wheelCycle = cycle;
        milestoneIndex = step;
        isClaimingAllowed = mayTake;
        Refresh();
    }

    public override void Refresh()
    {
        if (STRItemDictionary.GetParam(Reward.ID) is { } row)
            Get<KitCell>("Cell").Show(row.Rate, row.Sprite, $"x{Reward.Num}");
        Get<KitCell>("Cell").HasCheckMark = LuckyDrawControl.IsAccumulateRewardObtained(wheelCycle.id, milestoneIndex);
        Get("Light").SetActive(LuckyDrawControl.CanClaimMilestone(wheelCycle, milestoneIndex));
        var need = wheelCycle.NeedCount[milestoneIndex];
        Get<Text>("Turns").Content = milestoneIndex == wheelCycle.NeedCount.Length - 1 ? LangText.GetFormat("Wheel_Turns", need) : $"{need}";
        Get<Text>("Turns").Color = LuckyDrawControl.CurRollCount >= need ? Color.White : Color.FromBytes(185, 200, 246);
    }

    protected override void Awake() => Get<Button>("Cell").AddClick(OnPressed);

    private void OnPressed()
    {
        if (!LuckyDrawControl.CanClaimMilestone(wheelCycle, milestoneIndex))
            UserItemControl.I.CheckItemDetail(Reward.ID);
        else if (isClaimingAllowed())
            DoReceive();
    }

    private void DoReceive()
    {
        LuckyDrawControl.ReceiveAccumulateReward(wheelCycle.id, milestoneIndex);
        Refresh();
        RedDotCtr.I.NotifyAll(RedDotType.LuckyDrawFree);
    }
}
