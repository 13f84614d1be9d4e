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
        ShowWays(row.id, [.. row.GetWays.Select(JumpUICheckDictionary.GetParam).OfType<JumpUICheck>().Where(way => way.Name.Length > 0 && LeadsTo(way.EnumCount, row.id))]);
    }

    // Stars and first wins pay only once.
    private static bool LeadsTo(UIEnum screen, int item) => screen switch
    {
        UIEnum.PassRewards => HomeScreens.Holds(screen, item),
        UIEnum.SelectMissionUI => PlayDataManager.Instance.CanBring(item),
        UIEnum.BossMainUI => ChallengeControl.I.CanBossesBring(item),
        _ => true,
    };

    // Who explores is told the place, but is there already.
    private static bool IsHere(UIEnum screen) => screen == UIEnum.ExploreUI && Module.GetUI<ExploreUI>() is not null;

    private void ShowWays(int item, JumpUICheck[] ways)
    {
        var (cells, canLeave) = (Cells<JumpItem>("JumpItemParent"), CanLeave);
        // Where the player cannot go yet, he is not sent. What is his already comes first.
        var open = ways.Where(static way => HomeControl.CheckJumpUI(way.EnumCount, showMessage: false)).Select(way => (way.id, IsHeld: HomeScreens.Holds(way.EnumCount, item), IsHere: IsHere(way.EnumCount)));
        cells.Show(open.OrderByDescending(static way => way.IsHeld), (cell, way) => cell.SetData(way.id, canLeave && !way.IsHere, way.IsHeld ? item : 0));
        var shown = cells.Count;
        Get<ScrollView>("JumpItemParent").Enabled = shown > MostInView;
        Get<Text>("Txt_Desc").Content = shown > 0 ? LangText.GetText("huoqutishi") : TellNext(ways);
        Get("Txt_Desc").SetActive(ways.Length > 0);
        Get("Scroll").SetActive(shown > 0);
        // Half a way more shows that the list goes on.
        Get<LayoutElement>("Scroll").PreferredHeight = (Math.Min(shown, MostInView + 0.5f) * WayStep) - Spacing;
    }

    // The way that opens first.
    private static string TellNext(JumpUICheck[] ways) => ways.MinBy(static way => way.LevelLimit) is { } next
        ? LangText.GetFact(LangText.GetText(next.Name), HomeScreens.GetReason(next.EnumCount))
        : "";

    private void GiveWayToPack()
    {
        if (UserItemControl.I.HasShowConPack)
            CloseSelf();
    }
}
