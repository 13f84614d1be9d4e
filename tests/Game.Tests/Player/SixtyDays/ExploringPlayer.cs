/*
 * Plays one day of exploring per call of PlayDay, acting on the game's shared controls. Fuel is
 * spent on events, whose average loot passes through ReceiveItems; after that the chapter may
 * advance, crates are opened and the shop is visited. The object itself holds just the fractions
 * of items, so one instance must serve all days or they are lost.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Simulates a day of exploring: the player uses all fuel, opens the crates that the flights bring, and buys things in the honour shop.</summary>
internal sealed class ExploringPlayer
{
    private const int ShopSlotCount = 6;
    private const int DiscountDivisor = 10;
    private const int SealItemId = 2004;
    private const int FirstCrateItemId = 10006, LastCrateItemId = 10008;

    // Events bring fractions of things on average. These are the fractions that don't add up to a whole thing yet.
    private readonly Dictionary<int, double> itemFractions = [];

    private static ExploreDataFacade ExploreDataFacade => ExploreSystemControl.DataFacade;

    private static UserItemControl UserItemControl => UserItemControl.I;

    private static ExChapter CurrentVoyage => ExChapterDictionary.GetParam(ExploreDataFacade.ExChapterID)!;

    public void PlayDay()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.ExploreUI, showMessage: false))
            return;
        ExploreDataFacade.AddFule(ConfigMgr.Instance.constSettingConfig.ObtainFuel * ConfigMgr.Instance.constSettingConfig.ObtainFuelCount);
        // Fuel is checked first, so no event is drawn without it; a null event also ends the
        // flights.
        while (ExploreDataFacade.Fuel > 0 && ExploreDataFacade.RandomExEvent() is { } met)
        {
            ExploreDataFacade.UseFule();
            foreach (var (item, count) in AverageExploreLoot.GetEventItems(met))
                ReceiveItems(item, count);
            ExploreSystemControl.Instance.FinishEvent(met);
        }

        // Advances at most one chapter a day. The shop visits below then use the new chapter's
        // discount.
        if (ExploreDataFacade.GetProgress(ExploreDataFacade.ExChapterID) == 100 && ExChapterDictionary.Contain(ExploreDataFacade.ExChapterID + 1))
            ExploreDataFacade.ChangeChapter(ExploreDataFacade.ExChapterID + 1);
        OpenCrates();
        // The bound is inclusive: 2 restocks mean 3 visits, each with newly drawn goods.
        for (var restocked = 0; restocked <= ConfigMgr.Instance.constSettingConfig.RefreshHonorGoodsCount; restocked++)
            BuyFromShop();
    }

    private void ReceiveItems(int item, double count)
    {
        // With 0.7 kept and 0.6 arriving, the sum is 1.3: one item is handed out and 0.3 stays.
        var sum = itemFractions.GetValueOrDefault(item) + count;
        itemFractions[item] = sum - Math.Floor(sum);
        if (sum >= 1)
            Loot.Take([new UserItemData(item, (int)sum)]);
    }

    private static void OpenCrates()
    {
        var boxes = TreasureBoxControl.I;
        for (var trench = 0; trench < TreasureBoxControl.TrenchCount; trench++)
            boxes.GetBoxReward(trench);
        // Goes from the highest item id down, so those crates get the free places first; ids 10008
        // to 10006 become boxes 3 to 1. Room is checked before TryUseItem, which would otherwise
        // spend a crate that has no place.
        for (var item = LastCrateItemId; item >= FirstCrateItemId; item--)
            while (boxes.CanAddBox() && UserItemControl.GetItemNum(item) > 0 && UserItemControl.TryUseItem(ItemWayInfo.Default, item, 1, showLack: false))
                boxes.AddTreasureBox(item - FirstCrateItemId + 1);
        Loot.TakeWaitingRewards();
    }

    private static void BuyFromShop()
    {
        var shop = ExploreSystemControl.Instance;
        shop.RandomShopItem(ShopSlotCount);
        foreach (var (place, id) in shop.GetExploreShopID(ShopSlotCount).Index())
        {
            var goods = ExploreShopDictionary.GetParam(id)!;
            // The discount counts in tenths: a price of 200 at discount 8 becomes 160.
            var price = goods.goodsPrice * CurrentVoyage.discount / DiscountDivisor;
            if ((goods.sTRItemID != SealItemId && !CampaignPlayer.IsStarUpgradeItem(goods.sTRItemID)) || UserItemControl.GetItemNum(goods.purchaseType) < price)
                continue;
            UserItemControl.TryUseItem(ItemWayInfo.Default, goods.purchaseType, price, showLack: false);
            shop.SetExploreShopState(place, 1);
            Loot.Take([new UserItemData(goods.sTRItemID, goods.goodsNum)]);
        }
    }
}
