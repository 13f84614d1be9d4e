namespace Proj_pavik.UI.MainMenu;

/// <summary>The window that tells the player where to get a missing item. Its argument is the id of the item.</summary>
public sealed class LackingItemUI : UIOrderBase
{
    private const float Spacing = 15;
    private const float SourceRowHeight = 136 + Spacing;
    private const int MaxVisibleSources = 5;

    public LackingItemUI() => (Weight, UINode) = (999, EUINode.UITip);

    // Whether the player can go to another page from here. A battle would go on behind the page, and rewards that still wait would be left behind.
    private static bool CanLeave
        => !GlobalConstData.PassBattleStatus(BattleEnum.ReadyBattle)
            && !UIModule.UIList.Values.Any(static window => window is IUnclaimedRewardsWindow { BlocksNavigation: true });

    // Lists the places again, because a new day may have begun, on which the player can get more of the item.
    public override void OnWakeup() => Refresh();

    public override void Refresh()
    {
        if (STRItemDictionary.GetParam(GetArg<int>(0)) is { } row)
            Show(row);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        Get<Button>("Img_BG").AddClick(CloseSelf);
        CallEveryFrame(CloseIfPackIsOffered);
        BannerADControl.I.TryShowDuringWindow(this);
    }

    private void Show(STRItem row)
    {
        var name = LangText.GetText(row.Name);
        Get<KitCell>("Img_ItemBg").Rarity = row.Rate;
        Get<Image>("Img_Item").SetSpriteAuto(row.Sprite);
        Get<Text>("Txt_ItemName").Content = name;
        Get<Text>("Txt_ItemName").Color = ColorConst.GetColorByRare(row.Rate);
        Get<Text>("Txt_ItemDesc").Content = LangText.GetText(row.Des);
        ShowItemSources(row);
    }

    // Whether the player is already at the place. The window then only names the place, without a button that leads there.
    private static bool IsAlreadyAt(UIEnum place) => place switch
    {
        UIEnum.ExploreUI => UIModule.GetUI<ExploreUI>() is not null,
        UIEnum.CarryStore => UIModule.GetUI<ExploreEventUI>() is not null,
        UIEnum.CallOfShipMainUI => UIModule.GetUI<CallOfShipUI>() is not null,
        _ => false,
    };

    // Lists only places that are open. Those where the item only has to be taken come first, those that have no more of it today last.
    private void ShowItemSources(STRItem item)
    {
        var ways = item.GetWays.Select(JumpUICheckDictionary.GetParam).OfType<JumpUICheck>().Where(static way => way.Name.Length > 0)
            .ToLookup(static way => HomeControl.CheckJumpUI(way.EnumCount, showMessage: false));
        var open = ways[true].Select(way => (Row: way, State: ItemSources.GetState(way.EnumCount, item.id))).Where(static way => way.State != SourceState.Empty)
            .OrderByDescending(static way => way.State).ToArray();
        var shown = open.Length;
        var canLeave = CanLeave;
        // The list is activated before it is filled, because new cells are only ready on an active list.
        Get("Scroll").SetActive(shown > 0);
        Cells<JumpItem>("JumpItemParent").Show(
            open,
            (cell, way) => cell.SetData(way.Row.id, item.id, way.State, canGo: canLeave && !IsAlreadyAt(way.Row.EnumCount)));
        var words = shown > 0 ? LangText.GetText("huoqutishi") : GetNextSourceText(item.id, ways[false]);
        Get<ScrollView>("JumpItemParent").Enabled = shown > MaxVisibleSources;
        Get<Text>("Txt_Desc").Content = words;
        Get("Txt_Desc").SetActive(words.Length > 0);
        // If the window has no room for the whole list, it also shows half of the next row, so that the player sees that the list goes on.
        Get<LayoutElement>("Scroll").PreferredHeight = (Math.Min(shown, MaxVisibleSources + 0.5f) * SourceRowHeight) - Spacing;
    }

    // Returns a text that names the closed place that will open next, and what opens it.
    // Places that are sure to have the item come first, and places without it last.
    private static string GetNextSourceText(int item, IEnumerable<JumpUICheck> closed)
    {
        var next = closed.MinBy(way =>
        {
            var state = ItemSources.GetState(way.EnumCount, item);
            return (state == SourceState.Empty, state == SourceState.NotOfferedNow, way.LevelLimit);
        });
        return next is null ? "" : LangText.FormatNameAndValue(LangText.GetText(next.Name), HomeScreens.GetLockReason(next.EnumCount));
    }

    private void CloseIfPackIsOffered()
    {
        if (UserItemControl.I.HasShowConPack)
            CloseSelf();
    }
}
