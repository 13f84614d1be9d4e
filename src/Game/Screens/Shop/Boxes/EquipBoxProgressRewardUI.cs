namespace Proj_pavik.UI.MainMenu;

/// <summary>What opening many boxes of a kind brings, and how far the player has come. Opened with the box's row (SupplyInfo).</summary>
public sealed class EquipBoxProgressRewardUI : UIOrderBase
{
    // Above the next reward two that were reached stay in sight.
    private const int ReachedInSight = 2;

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
        var first = rewards.Count(reward => box.Opened >= reward[0]) - ReachedInSight;
        if (first > 0)
            list.SetIndex(first);
    }
}
