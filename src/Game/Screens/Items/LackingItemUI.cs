namespace Proj_pavik.UI.MainMenu;

/// <summary>Tells where to get an item that is missing. Opened with its id.</summary>
public sealed class LackingItemUI : UIOrderBase
{
    private const float Spacing = 15;
    private const float WayStep = 136 + Spacing;
    private const int MostInView = 5;

    public LackingItemUI() => (Weight, UINode) = (999, EUINode.UITip);

    // The battle would go on behind the page, and rewards would be left behind.
    private static bool CanLeave => !GlobalConstData.PassBattleStatus(BattleEnum.ReadyBattle) && !Module.UIList.Values.Any(static window => window is IWaitingRewards { HoldsPlayer: true });

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("Btn_Close").AddClick(CloseSelf);
        Get<Button>("Img_BG").AddClick(CloseSelf);
        if (STRItemDictionary.GetParam(GetArg<int>(0)) is { } row)
            Show(row);
        EveryFrame(GiveWayToPack);
        BannerADControl.I.Accompany(this);
    }

    private void Show(STRItem row)
    {
        var name = LangText.GetText(row.Name);
        Get<KitCell>("Img_ItemBg").Rarity = row.Rate;
        Get<Image>("Img_Item").SetSpriteAuto(row.Sprite);
        Get<Text>("Txt_ItemName").Content = name;
        Get<Text>("Txt_ItemName").Color = ColorConst.GetColorByRare(row.Rate);
        Get<Text>("Txt_ItemDesc").Content = LangText.GetText(row.Des);
        ShowWays(row);
    }

    // Who is there already is told the place, and not sent.
    private static bool IsHere(UIEnum place) => place switch
    {
        UIEnum.ExploreUI => Module.GetUI<ExploreUI>() is not null,
        UIEnum.CarryStore => Module.GetUI<ExploreEventUI>() is not null,
        UIEnum.CallOfShipMainUI => Module.GetUI<CallOfShipUI>() is not null,
        _ => false,
    };

    // Where the player cannot go yet, he is not sent. What is his already comes first, and what is over for today last.
    private void ShowWays(STRItem item)
    {
        var ways = item.GetWays.Select(JumpUICheckDictionary.GetParam).OfType<JumpUICheck>().Where(static way => way.Name.Length > 0)
            .ToLookup(static way => HomeControl.CheckJumpUI(way.EnumCount, showMessage: false));
        var open = ways[true].Select(way => (Row: way, State: ItemSources.Ask(way.EnumCount, item.id))).Where(static way => way.State != SourceState.Empty);
        var (cells, canLeave) = (Cells<JumpItem>("JumpItemParent"), CanLeave);
        cells.Show(open.OrderByDescending(static way => way.State), (cell, way) => cell.SetData(way.Row.id, item.id, way.State, canLeave && !IsHere(way.Row.EnumCount)));
        var shown = cells.Count;
        var words = shown > 0 ? LangText.GetText("huoqutishi") : TellNext(ways[false]);
        Get<ScrollView>("JumpItemParent").Enabled = shown > MostInView;
        Get<Text>("Txt_Desc").Content = words;
        Get("Txt_Desc").SetActive(words.Length > 0);
        Get("Scroll").SetActive(shown > 0);
        // Half a way more shows that the list goes on.
        Get<LayoutElement>("Scroll").PreferredHeight = (Math.Min(shown, MostInView + 0.5f) * WayStep) - Spacing;
    }

    // The way that opens first.
    private static string TellNext(IEnumerable<JumpUICheck> closed) => closed.MinBy(static way => way.LevelLimit) is { } next
        ? LangText.GetFact(LangText.GetText(next.Name), HomeScreens.GetReason(next.EnumCount))
        : "";

    private void GiveWayToPack()
    {
        if (UserItemControl.I.HasShowConPack)
            CloseSelf();
    }
}
