namespace Proj_pavik.UI.MainMenu;

/// <summary>Tells where to get an item that is missing. Opened with its id.</summary>
public sealed class LackingItemUI : UIOrderBase
{
    private const float Spacing = 15;
    private const float WayStep = 136 + Spacing;
    private const int MostInView = 2;

    public LackingItemUI() => (Weight, UINode) = (999, EUINode.UITip);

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
        Get<Text>("Txt_Desc").Content = LangText.GetFormat("huoqutishi", name);
        ShowWays(row.GetWays);
    }

    private void ShowWays(int[] ways)
    {
        var cells = Cells<JumpItem>("JumpItemParent");
        cells.Show(ways.Where(IsOpen), static (way, id) => way.SetData(id));
        var shown = cells.Count;
        Get<ScrollView>("JumpItemParent").Enabled = shown > MostInView;
        Get("Txt_Desc").SetActive(shown > 0);
        Get("Scroll").SetActive(shown > 0);
        Get<LayoutElement>("Scroll").PreferredHeight = (Math.Min(shown, MostInView) * WayStep) - Spacing;
    }

    // Where the player cannot go yet, he is not sent.
    private static bool IsOpen(int way) => JumpUICheckDictionary.GetParam(way) is { Name.Length: > 0 } row && HomeControl.CheckJumpUI(row.EnumCount, showMessage: false);

    private void GiveWayToPack()
    {
        if (UserItemControl.I.HasShowConPack)
            CloseSelf();
    }
}
