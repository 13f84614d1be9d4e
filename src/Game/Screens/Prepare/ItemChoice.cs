namespace Proj_pavik.UI.MainMenu;

/// <summary>The support items that a player can take into a battle, and what the last one that he touched does.</summary>
internal sealed class ItemChoice(ItemScrollViewUI list, Text note)
{
    private const int VideoIsOpen = 2;
    private const int VideoIsTaken = 1;

    private static DailyDataControl Today => DailyDataControl.I;

    public int[] Chosen => [.. list.allItems.Where(static cell => cell.toggle.IsOn).Select(static cell => cell.itemID)];

    public void Show(List<SupportItem> offered)
    {
        BeginDay();
        list.InitScrollView(
            [.. offered.Select(static item => new UserItemData(item.id, UserItemControl.I.GetItemNum(item.id)))], showCount: true, isSelectable: true, [.. offered.Select(static item => GetOffer(item.id))]);
        foreach (var cell in list.allItems)
            cell.toggle.Changed.Add(isOn => Describe(isOn ? cell.itemID : 0));
        Describe(0);
        var isAnyOpen = offered.Exists(static item => PlayDataManager.Instance.CheckPassWithUnlock(item.LevelLimit, showMessage: false));
        if (!isAnyOpen && offered.MinBy(static item => item.LevelLimit) is { } first)
            note.Content = LangText.GetFormat("xuyaotongguan", PlayDataManager.GetNumber(first.LevelLimit));
    }

    /// <summary>Counts anew, and offers again what a new day brings; what was chosen stays so while there is some.</summary>
    public void Renew()
    {
        BeginDay();
        foreach (var cell in list.allItems)
            cell.Renew(UserItemControl.I.GetItemNum(cell.itemID), GetOffer(cell.itemID));
    }

    // At the first look of a day
    private static void BeginDay()
    {
        if (Today.GetData(StrConst.D_BattleItem) != 0)
            return;
        Today.SetData(StrConst.D_BattleItem, 1);
        foreach (var item in SupportItemDictionary.GetParamList())
            Today.SetData(StrConst.D_BattleItem_AD_ + item.id, 0);
    }

    // Each comes once a day for a video.
    private static int GetOffer(int item) => Today.GetData(StrConst.D_BattleItem_AD_ + item) == 0 ? VideoIsOpen : VideoIsTaken;

    private void Describe(int item) => note.Content = LangText.GetText(item == 0 ? "Prepare_ItemsNote" : STRItemDictionary.GetParam(item)?.Des);
}
