/*
 * Supplies sample screens of the shop pages and the supply box rules. A query crosses three pages
 * with all sample players, so a new player adds three screens. Further examples change one page:
 * goods sold, free diamonds used up, or boxes opened beforehand.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class ShopPageExamples : WindowExamples
{
    protected override IEnumerable<WindowExample> All =>
    [
        .. from page in (SelectType[])[SelectType.DailySource, SelectType.SupplyBox, SelectType.DiamondStore]
           from player in SamplePlayer.All
           select For<ShopUI>(player, [page]),
        For<ShopUI>(Midway, [SelectType.DailySource], then: static _ => Array.ForEach([.. StoreControl.I.GetOrChooseDailyGoods()], MarkSold)),
        For<ShopUI>(Midway, [SelectType.DiamondStore], static () => DailyDataControl.I.SetData(StrConst.FreeDiamondLastNum, 0)),
        For<ShopUI>(Midway, [SelectType.SupplyBox], static () => Array.ForEach([SupplyType.Free, SupplyType.Advanced, SupplyType.Ultimate], OpenSupplyBox)),
        For<RuleUI>(Beginner, [(int)SupplyType.Free]),
        For<RuleUI>(Beginner, [(int)SupplyType.Ultimate]),
    ];

    private static void MarkSold(DailyGoods goods)
    {
        // The state is stored before the message, so that the refreshed page reads the new value.
        PlayDataControl.I.SetGoodsStateById(goods.id, 0);
        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshShopUI);
    }

    private static void OpenSupplyBox(SupplyType box)
    {
        // The free box opens by way of a watched video, the others by a count of one.
        if (box == SupplyType.Free)
            StoreControl.I.OpenAdSupplyBox(isWatched: true);
        else
            StoreControl.I.OpenSupplyBox(box, 1);
        // Collects the box's rewards and then closes the windows, so that neither is left over for
        // the next box or the shop.
        TempDataManager.Instance.ObtainSaveData();
        FerroxEntry.GetModule<UIModule>().CloseAllNow();
    }
}
