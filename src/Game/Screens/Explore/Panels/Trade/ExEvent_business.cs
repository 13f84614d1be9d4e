namespace Proj_pavik.UI.MainMenu;

/// <summary>The panel for an event where the player can buy goods at a lower price than usual.</summary>
public sealed class ExEvent_business : IEventBase_New
{
    public Button btn_go = null!;
    public Button btn_leave = null!;
    public Text txt_normal = null!;
    public Text txt_onsale = null!;

    /// <summary>The list for the goods. Its last child is the cell that is copied.</summary>
    public SceneObject imgtrans = null!;

    private Cells<BoxRewardItem> goodsCells = null!;
    private UserItemData goodsItem;
    private UserItemData price;

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        price = new UserItemData(GetInt(1), GetInt(3));
        txt_normal.Content = LangText.FormatNameAndValue(LangText.GetText("OriginalPrice"), GetStr(2));
        txt_onsale.Content = LangText.FormatNameAndValue(LangText.GetText("Currentprice"), GetStr(3));
        btn_go.GetComponent<KitButton>()?.SetPrice(price);
        goodsItem = DrawRandomItem(0);
        goodsCells.Show([goodsItem]);
    }

    protected override void OnCreated()
    {
        goodsCells = new Cells<BoxRewardItem>(imgtrans);
        btn_go.AddClick(Buy);
        btn_leave.AddClick(Finish);
    }

    private void Buy()
    {
        if (TryPayAndDecide(ItemWay.消耗_探索交易事件, price))
            GiveRewardsAndContinue(ItemWay.产出_探索交易事件, goodsItem);
    }
}
