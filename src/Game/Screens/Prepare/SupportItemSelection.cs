namespace Proj_pavik.UI.MainMenu;

/// <summary>The support items that the player can take into a battle, with a description of the last one that was selected.</summary>
internal sealed class SupportItemSelection(ItemScrollViewUI list, Text note)
{
    private const int PriceOrVideoMode = 2;
    private const int PriceOnlyMode = 1;

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    public int[] ChosenItemIds => [.. list.allItems.Where(static cell => cell.toggle.IsOn).Select(static cell => cell.itemID)];

    public void Show(List<SupportItem> offered)
    {
        ResetDailyOffers();
        list.InitScrollView(
            [.. offered.Select(static item => new UserItemData(item.id, UserItemControl.I.GetItemNum(item.id)))], showCount: true, isSelectable: true,
            [.. offered.Select(static item => GetBuyMode(item.id))]);
        foreach (var cell in list.allItems)
            cell.toggle.Changed.Add(isOn => ShowDescription(isOn ? cell.itemID : 0));
        ShowDescription(0);
        var isAnyOpen = offered.Exists(static item => PlayDataManager.Instance.CheckPassWithUnlock(item.LevelLimit, showMessage: false));
        if (!isAnyOpen && offered.MinBy(static item => item.LevelLimit) is { } first)
            note.Content = LangText.GetFormat("xuyaotongguan", PlayDataManager.FormatMissionNumber(first.LevelLimit));
    }

    /// <summary>Updates the counts of the items and the offers of a new day. A selected item stays selected as long as the player has one.</summary>
    public void RefreshItems()
    {
        ResetDailyOffers();
        foreach (var cell in list.allItems)
            cell.UpdateCountAndBuyMode(UserItemControl.I.GetItemNum(cell.itemID), GetBuyMode(cell.itemID));
    }

    // Lets the player get each item for a video again, if this is the first call on a new day.
    private static void ResetDailyOffers()
    {
        if (DailyDataControl.GetData(StrConst.D_BattleItem) != 0)
            return;
        DailyDataControl.SetData(StrConst.D_BattleItem, 1);
        foreach (var item in SupportItemDictionary.GetParamList())
            DailyDataControl.SetData(StrConst.D_BattleItem_AD_ + item.id, 0);
    }

    // The player can get each item once a day for a video.
    private static int GetBuyMode(int item) => DailyDataControl.GetData(StrConst.D_BattleItem_AD_ + item) == 0 ? PriceOrVideoMode : PriceOnlyMode;

    private void ShowDescription(int item) => note.Content = LangText.GetText(item == 0 ? "Prepare_ItemsNote" : STRItemDictionary.GetParam(item)?.Des);
}
