namespace Proj_pavik.UI.MainMenu;

/// <summary>Lists the extra rewards for opening many boxes of a kind, and the player's progress. Opened with the box's row (SupplyInfo).</summary>
public sealed class EquipBoxProgressRewardUI : UIOrderBase
{
    // At first, the list shows two rewards that the player has already got above the next one.
    private const int VisibleReachedRewardCount = 2;

    public EquipBoxProgressRewardUI() => Weight = 60;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        if (GetArg<SupplyInfo>(0) is not { } row)
            return;
        var box = new EquipmentBox(row);
        var rewards = row.exRewardPools.Chunk(2).ToList();
        var list = gameObject.GetComponent<LoopListView>()!;
        var cells = Cells<EqBoxProRewardItem>("item_Content");
        cells.Show(Enumerable.Range(0, list.GetRenderCount()), (cell, _) => cell.InitItem(box));
        list.UpdateMultipleRect(rewards, 1);
        list.InitLoopList(cells, rewards);
        var first = rewards.Count(reward => box.OpenedCount >= reward[0]) - VisibleReachedRewardCount;
        if (first > 0)
            list.SetIndex(first);
    }
}
