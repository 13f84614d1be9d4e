/*
 * Plays one day of exploring each time Fly is called: it refuels, meets events until the fuel is
 * gone, moves on to the next chapter if possible, opens crates and then shops. Finds are average
 * amounts, often fractions, so the same instance has to live through all days to keep what is left
 * in parts.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Simulates a day of exploring: the player uses all fuel, opens the crates that the flights bring, and buys things in the honour shop.</summary>
internal sealed class Voyages
{
    private const int Places = 6;
    private const int FullPrice = 10;
    private const int Seal = 2004;
    private const int FirstCrate = 10006, LastCrate = 10008;

    // Events bring fractions of things on average. These are the fractions that don't add up to a whole thing yet.
    private readonly Dictionary<int, double> parts = [];

    private static ExploreDataFacade Data => ExploreSystemControl.DataFacade;

    private static UserItemControl Bag => UserItemControl.I;

    private static ExChapter Voyage => ExChapterDictionary.GetParam(Data.ExChapterID)!;

    public void Fly()
    {
        if (!HomeControl.CheckJumpUI(UIEnum.ExploreUI, showMessage: false))
            return;
        Data.AddFule(ConfigMgr.Instance.constSettingConfig.ObtainFuel * ConfigMgr.Instance.constSettingConfig.ObtainFuelCount);
        while (Data.Fuel > 0 && Data.RandomExEvent() is { } met)
        {
            Data.UseFule();
            foreach (var (item, count) in ExploringDay.Meet(met))
                Find(item, count);
            ExploreSystemControl.Instance.FinishEvent(met);
        }

        // The new chapter is flown from the next call on, but its discount already applies to
        // today's shopping, since Voyage reads the current chapter.
        if (Data.GetProgress(Data.ExChapterID) == 100 && ExChapterDictionary.Contain(Data.ExChapterID + 1))
            Data.ChangeChapter(Data.ExChapterID + 1);
        OpenCrates();
        // Visits the shop once for its first goods and once more per restock: 3 restocks make 4
        // visits.
        for (var restocked = 0; restocked <= ConfigMgr.Instance.constSettingConfig.RefreshHonorGoodsCount; restocked++)
            Shop();
    }

    private void Find(int item, double count)
    {
        // With 0.7 kept and 0.6 found, the sum is 1.3: one thing is paid and 0.3 stays for later.
        var sum = parts.GetValueOrDefault(item) + count;
        parts[item] = sum - Math.Floor(sum);
        if (sum >= 1)
            Loot.Take([new UserItemData(item, (int)sum)]);
    }

    private static void OpenCrates()
    {
        var boxes = TreasureBoxControl.I;
        for (var trench = 0; trench < TreasureBoxControl.TrenchCount; trench++)
            boxes.GetBoxReward(trench);
        // Starts with the highest crate, so that it gets the free places first. Items 10006 to
        // 10008 become box types 1 to 3.
        for (var item = LastCrate; item >= FirstCrate; item--)
            while (boxes.CanAddBox() && Bag.GetItemNum(item) > 0 && Bag.TryUseItem(ItemWayInfo.Default, item, 1, showLack: false))
                boxes.AddTreasureBox(item - FirstCrate + 1);
        Loot.TakeWaiting();
    }

    private static void Shop()
    {
        var shop = ExploreSystemControl.Instance;
        shop.RandomShopItem(Places);
        foreach (var (place, id) in shop.GetExploreShopID(Places).Index())
        {
            var goods = ExploreShopDictionary.GetParam(id)!;
            // The discount counts in tenths of the full price and rounds down: a price of 300 at
            // discount 8 costs 240.
            var price = goods.goodsPrice * Voyage.discount / FullPrice;
            if ((goods.sTRItemID != Seal && !CampaignPlayer.IsForStars(goods.sTRItemID)) || Bag.GetItemNum(goods.purchaseType) < price)
                continue;
            Bag.TryUseItem(ItemWayInfo.Default, goods.purchaseType, price, showLack: false);
            shop.SetExploreShopState(place, 1);
            Loot.Take([new UserItemData(goods.sTRItemID, goods.goodsNum)]);
        }
    }
}
