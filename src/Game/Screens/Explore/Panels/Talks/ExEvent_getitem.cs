namespace Proj_pavik.UI.MainMenu;

/// <summary>The panel for an event where the player finds items and only has to take them.</summary>
public sealed class ExEvent_getitem : IEventBase_New
{
    public Button btn_go = null!;

    /// <summary>The list of the items. Its last child is the cell that is copied for each item.</summary>
    public SceneObject Rewardcontent = null!;

    public Text txt_accept = null!;

    private Cells<ExploreBoxReward> rewardCells = null!;
    private List<UserItemData> rewardItems = [];

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        btn_go.SceneObject.SetActive(true);
        txt_accept.Content = GetAnswerText(row.option1);
        rewardItems = [.. Enumerable.Range(0, row.extrainfo.Length).Select(DrawRandomItem).Where(static item => item.ID > 0)];
        rewardCells.Show(rewardItems, static (cell, item) => cell.SetData(item));
    }

    protected override void OnCreated()
    {
        rewardCells = new Cells<ExploreBoxReward>(Rewardcontent);
        btn_go.AddClick(BtnGoOnclick);
    }

    private void BtnGoOnclick()
    {
        if (!TryDecide())
            return;
        btn_go.SceneObject.SetActive(false);
        GiveRewardsAndContinue(ItemWay.产出_探索给予物品事件, rewardItems);
    }
}
