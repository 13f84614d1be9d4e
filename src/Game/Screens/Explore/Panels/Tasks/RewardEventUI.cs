namespace Proj_pavik.UI.MainMenu;

/// <summary>The panel for an event where the player chooses one of up to three rewards, or gets all of them for watching a video.</summary>
public sealed class RewardEventUI : IEventBase_New
{
    private const int MaxRewards = 3;

    /// <summary>The list of the rewards. Its last child is the <see cref="RewardChoiceItem"/> that is copied for each reward.</summary>
    public SceneObject rewardSlots = null!;

    public BtnVideo ADGetBtn = null!;

    private Cells<RewardChoiceItem> choiceCells = null!;
    private UserItemData[] rewardItems = [];

    public override bool HasLeaveButton => rewardItems.Length > 0;

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        rewardItems = [.. DrawRandomItems(0).Take(MaxRewards)];
        choiceCells.Show(rewardItems, (choice, item) => choice.Show(item, () => GiveChosenRewards(item)));
    }

    protected override void OnCreated()
    {
        choiceCells = new Cells<RewardChoiceItem>(rewardSlots);
        BindVideoButton(ADGetBtn, () => GiveChosenRewards(rewardItems));
    }

    private void GiveChosenRewards(params IReadOnlyList<UserItemData> chosen)
    {
        if (TryDecide())
            GiveRewardsAndContinue(ItemWay.产出_探索交易事件, chosen);
    }
}
