namespace Proj_pavik.UI.MainMenu;

/// <summary>Goods have to go somewhere; the same panel then shows that they are there.</summary>
public sealed class DeliverGoodsEventUI : IEventBase_New
{
    private const int Arrived = 1;
    private const int FirstPool = 2;

    public Text txt_target = null!;
    public Text txt_coord = null!;

    /// <summary>Its last child is the cell that is shown for each reward.</summary>
    public SceneObject content_items = null!;

    public Button BtnAccept = null!;
    public Button BtnLeave = null!;
    public Button BtnFinish = null!;

    private Cells<BoxRewardItem> cells = null!;
    private UserItemData[] rewardItems = [];

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        txt_target.Content = $"{LangText.GetText("ExGoodsName21")}:";
        txt_coord.Content = $"{LangText.GetText("Coordinate")} {GetStr(1)}";
        rewardItems = DrawItems(FirstPool);
        cells.Show(rewardItems);
        var isThere = GetInt(0) == Arrived;
        BtnFinish.SceneObject.SetActive(isThere);
        BtnAccept.SceneObject.SetActive(!isThere);
        BtnLeave.SceneObject.SetActive(!isThere);
    }

    protected override void OnCreated()
    {
        cells = new Cells<BoxRewardItem>(content_items);
        BtnAccept.AddClick(() => Answer(exEvent.option1));
        BtnLeave.AddClick(Leave);
        BtnFinish.AddClick(Deliver);
    }

    private void Deliver()
    {
        if (Decide())
            FinishTask(ItemWay.产出_探索送货给予物品事件, rewardItems);
    }
}
