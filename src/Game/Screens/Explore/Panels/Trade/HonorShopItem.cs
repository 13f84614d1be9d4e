namespace Proj_pavik.UI.MainMenu;

/// <summary>The cell for goods of the honour shop, which the player can buy only once.</summary>
public sealed class HonorShopItem : Component
{
    private const int BoughtState = 1;
    private const int FullPriceFactorTenths = 10;

    public SceneObject BoxRewardItem = null!;
    public Button Btn_Buy = null!;
    public SceneObject Img_ZK = null!;
    public Text Txt_ZK = null!;
    public SceneObject Img_Mask = null!;

    private readonly BoxRewardItem rewardCell = new();
    private ExploreShop? goods;
    private int slot;

    /// <summary>The price in tenths of the full price: 8 means 20 % off.</summary>
    private static int PriceFactorTenths => ExChapterDictionary.GetParam(ExploreSystemControl.DataFacade.ExChapterID)?.discount ?? FullPriceFactorTenths;

    private bool IsOffered => ExploreSystemControl.Instance.GetExploreShopState(slot) == 0;

    /// <param name="id">The id of a row of <see cref="ExploreShop"/>.</param>
    /// <param name="slot">The place of the goods in the shop.</param>
    public void SetData(int id, int slot)
    {
        goods = ExploreShopDictionary.GetParam(id);
        this.slot = slot;
        if (goods is null)
            return;
        if (!rewardCell.isInstance)
            rewardCell.InstantiateNoNewItem(BoxRewardItem);
        rewardCell.SetData(new UserItemData(goods.sTRItemID, goods.goodsNum), showName: false);
        Refresh();
    }

    public void Refresh()
    {
        if (goods is null)
            return;
        var discount = PriceFactorTenths;
        Img_Mask.SetActive(!IsOffered);
        Btn_Buy.SceneObject.SetActive(IsOffered);
        Img_ZK.SetActive(IsOffered && discount < FullPriceFactorTenths);
        Txt_ZK.Content = $"−{(FullPriceFactorTenths - discount) * 10}%";
        Btn_Buy.GetComponent<KitButton>()?.SetPrice(GetPrice(goods));
    }

    protected override void OnCreated() => Btn_Buy.AddClick(Buy);

    private static UserItemData GetPrice(ExploreShop goods) => new(goods.purchaseType, goods.goodsPrice * PriceFactorTenths / FullPriceFactorTenths);

    private void Buy()
    {
        if (goods is null || !IsOffered)
            return;
        var way = new ItemWayInfo(ItemWay.消耗_探索商店购买, goods.id);
        if (!UserItemControl.I.TryUseItem(way, GetPrice(goods), showLack: true))
            return;
        ExploreSystemControl.Instance.SetExploreShopState(slot, BoughtState);
        // The next save contains the reward, so it must also contain that the goods are sold.
        ExploreSystemControl.DataFacade.SaveData();
        TempDataManager.Instance.ShowAndGive([new UserItemData(goods.sTRItemID, goods.goodsNum)], way);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, ActivityType.ExploreShop, "Buy", "", "", $"{goods.id}", "");
        Refresh();
    }
}
