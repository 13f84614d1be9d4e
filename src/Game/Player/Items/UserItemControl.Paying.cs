using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

public sealed partial class UserItemControl
{
    public bool IsItemEnough(int id, int count) => GetItemNum(id) >= count;

    /// <param name="pairs">Pairs of item id and count; if an item is listed twice, the player needs enough for both.</param>
    public bool IsItemEnough(int[] pairs) => CanPay(pairs, out _);

    /// <summary>Takes the items as payment. If the player has too few, takes nothing and returns false.</summary>
    /// <param name="showLack">Whether the player is shown where to get missing items.</param>
    public bool TryUseItem(ItemWayInfo way, int id, int count, bool showLack)
    {
        if (!IsValidPrice(id, count))
            return false;
        if (IsItemEnough(id, count))
        {
            UseItem(way, id, count);
            return true;
        }

        // Sent first, because this event may open an offer for the missing item, and ShowLackingItem then opens no window of its own.
        SendPlayEvent(PlayEvent.A_UseItemNotEnough, 1, id);
        if (showLack)
            ShowLackingItem(id);
        return false;
    }

    /// <inheritdoc cref="TryUseItem(ItemWayInfo, int, int, bool)"/>
    public bool TryUseItem(ItemWayInfo way, int[] pairs, bool showLack)
    {
        if (pairs is [var id, var count])
            return TryUseItem(way, id, count, showLack);
        if (CanPay(pairs, out var lacking))
        {
            ForceUse(way, pairs, showLack);
            return true;
        }

        if (showLack && lacking != 0)
            ShowLackingItem(lacking);
        return false;
    }

    /// <inheritdoc cref="TryUseItem(ItemWayInfo, int, int, bool)"/>
    public bool TryUseItem(ItemWayInfo way, UserItemData item, bool showLack) => TryUseItem(way, item.ID, item.Num, showLack);

    /// <summary>Takes the items from the player. If the player has too few, takes all that are left.</summary>
    public void ForceUse(ItemWayInfo way, int[] pairs, bool showLack)
    {
        foreach (var item in ItemDropHelper.TwoValue2Item(pairs))
            if (IsValidCount(item.ID, item.Num))
                UseItem(way, item.ID, item.Num);
    }

    /// <summary>The price for this number of items, according to the table of items.</summary>
    public static UserItemData GetPrice(STRItem row, int count = 1)
        => row.NeedGold >= 1 ? new UserItemData(Currency.Gold, row.NeedGold * count) : new UserItemData(Currency.Diamonds, row.NeedDiamond * count);

    /// <summary>Buys this number of items at the price in the table of items.</summary>
    public void BuyItem(int id, int count = 1)
    {
        if (STRItemDictionary.GetParam(id) is { } row && !IsAtItemLimit(row)
            && TryUseItem(new ItemWayInfo(ItemWay.消耗_商店购买, id), GetPrice(row, count), showLack: true))
        {
            AddItem(new UserItemData(id, count), ItemWayInfo.Default);
            MsgDispatcher.SendMessage(MyGlobalEventType.Shop_BuyItemResult, 1, id, GetItemNum(id));
        }
        else
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.Shop_BuyItemResult, 0);
        }
    }

    /// <summary>Opens the window that shows where to get the item, if there is any such place.</summary>
    public void ShowLackingItem(int id)
    {
        if (!HasShowConPack && HasSources(id))
            FerroxEntry.GetModule<UIModule>().Show<LackingItemUI>(id);
    }

    /// <summary>Opens the window that shows where to get the item; if there is no such place, the details of the item.</summary>
    public void CheckItemDetail(int id)
    {
        if (HasSources(id))
            ShowLackingItem(id);
        else if (STRItemDictionary.Contain(id))
            FerroxEntry.GetModule<UIModule>().Show<ItemDetalUI>(id);
    }

    private static bool HasSources(int id) => STRItemDictionary.GetParam(id)?.GetWays is { Length: > 0 };

    private static bool IsValidPrice(int id, int count) => IsValidCount(id, count) && STRItemDictionary.GetParam(id) is not null;

    // Taking a negative count would add items.
    private static bool IsValidCount(int id, int count)
    {
        if (count < 0)
            Log.Error($"The game takes nothing from the player, because the count {count} of item {id} is negative.");
        return count >= 0;
    }

    private static void UseItem(ItemWayInfo way, int id, int count)
    {
        SendPlayEvent(PlayEvent.A_UseItem, count, id);
        if (ItemCounts.TryGetValue(id, out var held))
            SetReducedCount(id, Math.Max(0, held - count), way, count);
    }

    // Whether the bag has no room for more of the item, so that the player would pay for nothing.
    private bool IsAtItemLimit(STRItem row) => row.Max > 0 && GetItemNum(row.id) >= row.Max;

    /// <param name="lacking">The id of the first item of which the player has too few; 0 if the price itself is invalid.</param>
    private bool CanPay(int[] pairs, out int lacking)
    {
        lacking = 0;
        if (pairs.Length % 2 != 0)
        {
            Log.Error($"The price '{string.Join(", ", pairs)}' cannot be paid, because it should be pairs of an item and its count.");
            return false;
        }

        for (var i = 0; i < pairs.Length; i += 2)
        {
            if (!IsValidPrice(pairs[i], pairs[i + 1]))
                return false;
            long needed = 0;
            for (var j = 0; j <= i; j += 2)
                if (pairs[j] == pairs[i])
                    needed += pairs[j + 1];
            if (GetItemNum(pairs[i]) >= needed)
                continue;
            lacking = pairs[i];
            return false;
        }

        return true;
    }
}
