/*
 * Draws the goods of the day and the gold goods as two lists, leaving out those whose item is
 * unknown. Refresh also shows how many exchanges of the daily goods remain, and hides that button
 * at zero.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The page with the goods of the day, which cost gold, diamonds or a video. The page also sells gold.</summary>
public sealed class DailyGoodsPage : ShopPage
{
    private static StoreControl StoreControl => StoreControl.I;

    public override void Refresh()
    {
        // Index comes before the filter, so a cell gets the place in the full list: if the goods
        // at 0 are unknown, the first cell gets 1.
        var goodsOfDay = StoreControl.GetOrChooseDailyGoods().Index().Where(static goods => IsKnown(goods.Item));
        Cells<GoodsItem>("Content_DS").Show(goodsOfDay, static (cell, goods) => cell.SetData(goods.Item, goods.Index));
        Cells<GoodsItem>("Content_Gold").Show(StoreControl.GetGoldGoods().Where(IsKnown), static (cell, goods) => cell.SetData(goods, GoodsItem.NoGoodsIndex));
        var refreshes = DailyDataControl.I.GetData(StrConst.DailySourceResetCount);
        Get("Btn_Refresh").SetActive(refreshes > 0);
        Get<KitButton>("Btn_Refresh").SetText(LangText.GetFormat("Goods_Others", refreshes));
    }

    public override void UpdateCountdowns() => Get<Text>("Txt_Timer").Content = GetCountdownText(MyGlobalEventType.CD_DailySourceReset);

    protected override void Awake() => Get<Button>("Btn_Refresh").AddClick(StoreControl.RefreshGoods);

    private static bool IsKnown(DailyGoods goods) => ItemDropHelper.IsKnownItem(goods.sTRItemID);
}
