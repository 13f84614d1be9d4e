namespace Proj_pavik.UI.MainMenu;

/// <summary>The panel for an event where somebody promises a reward for later. The window with the map shows it until then.</summary>
public sealed class NeedWaitBoxUI : IEventBase_New
{
    private const int SecondsPerMinute = 60;
    private const int SecondsPerHour = 60 * SecondsPerMinute;

    /// <summary>The list of the rewards. Its last child is the cell that is copied for each reward.</summary>
    public SceneObject Grid = null!;

    public Button ConfirmBtn = null!;
    public Text Text_time = null!;

    private Cells<BoxRewardItem> rewardCells = null!;
    private int cdRewardId;
    private UserItemData[] rewardItems = [];

    private static ExploreOnGoingEventControl ExploreOnGoingEventControl => ExploreSystemControl.EventOnGoingCtrl;

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        var group = GetInt(0);
        var candidates = ExploreCDRewardDictionary.GetParamList().FindAll(reward => reward.groupid == group);
        var promised = candidates.Count == 0 ? new ExploreCDReward() : RandomHelper.Random(candidates);
        if (candidates.Count == 0)
            Log.Error($"The event {row.id} gives no rewards, because the table {nameof(ExploreCDReward)} has no row of the group {group}.");
        cdRewardId = promised.id;
        rewardItems = UserItemControl.I.DropPoolManager.GetMultPoolItem(promised.rewards);
        rewardCells.Show(rewardItems);
        Text_time.Content = FormatDuration(promised.cdTime);
    }

    /// <summary>Returns the time in hours, minutes and seconds, and leaves out the parts that are 0.</summary>
    internal static string FormatDuration(int seconds)
    {
        var written = seconds >= SecondsPerHour ? Part(seconds / SecondsPerHour, "DailyTask1") : "";
        if (seconds % SecondsPerHour / SecondsPerMinute is > 0 and var minutes)
            written += " " + Part(minutes, "DailyTask2");
        if (seconds % SecondsPerMinute is > 0 and var rest)
            written += " " + Part(rest, "DailyTask3");
        return written;

        static string Part(int count, string unit) => $"<color=#F89F40>{count}</color> {LangText.GetText(unit)}";
    }

    protected override void OnCreated()
    {
        rewardCells = new Cells<BoxRewardItem>(Grid);
        ConfirmBtn.AddClick(Confirm);
    }

    private void Confirm()
    {
        if (!TryDecide())
            return;
        if (ExploreOnGoingEventControl.SetOnGoingReward(rewardItems) is >= 0 and var slot)
        {
            ExploreOnGoingEventControl.AddOnGoingReward(cdRewardId, slot, OnGoingRewardType.CountDown);
            RunOption(exEvent.option1);
            return;
        }

        // All slots for waiting rewards are taken, so this reward is given at once; otherwise it would be lost.
        GiveRewardsAndContinue(ItemWay.产出_探索倒计时奖励, rewardItems);
    }
}
