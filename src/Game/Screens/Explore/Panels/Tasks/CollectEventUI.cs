namespace Proj_pavik.UI.MainMenu;

/// <summary>The panel for an event where somebody wants a number of items, and gives rewards for all of them together.</summary>
public sealed class CollectEventUI : IEventBase_New
{
    /// <inheritdoc cref="ErrandEventUI.FirstPoolIndex"/>
    public const int FirstPoolIndex = 4;

    public Text txtTarget = null!;

    /// <summary>The list for the wanted item. Its last child is the cell that is copied.</summary>
    public SceneObject imgItem1 = null!;

    public Text txtItemCount1 = null!;
    public Button BtnWell = null!;
    public Button BtnFinish = null!;

    /// <summary>The list of the rewards. Its last child is the cell that is copied for each reward.</summary>
    public SceneObject Content = null!;

    private Cells<BoxRewardItem> requestedItemCells = null!;
    private Cells<BoxRewardItem> rewards = null!;
    private UserItemData requestedItem;
    private UserItemData[] rewardItems = [];

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        requestedItem = new UserItemData(GetInt(2), GetInt(3));
        rewardItems = DrawRandomItems(FirstPoolIndex);
        rewards.Show(rewardItems);
        requestedItemCells.Show([requestedItem]);
        var item = STRItemDictionary.GetParam(requestedItem.ID);
        var hasEnough = item is not null && UserItemControl.I.GetItemNum(requestedItem.ID) >= requestedItem.Num;
        txtTarget.Content = $"{LangText.GetText("Collect")} {requestedItem.Num} {LangText.GetText(item?.Name)}";
        txtItemCount1.Content = OwnedCountFormatter.Format(requestedItem);
        BtnFinish.SceneObject.SetActive(hasEnough);
    }

    protected override void OnCreated()
    {
        requestedItemCells = new Cells<BoxRewardItem>(imgItem1);
        rewards = new Cells<BoxRewardItem>(Content);
        BtnWell.AddClick(() => Answer(exEvent.option1));
        BtnFinish.AddClick(BtnFinishEvent);
    }

    private void BtnFinishEvent()
    {
        if (TryPayAndDecide(ItemWay.产出_探索收集给予物品事件, requestedItem))
            FinishTask(ItemWay.产出_探索收集给予物品事件, rewardItems);
    }
}
