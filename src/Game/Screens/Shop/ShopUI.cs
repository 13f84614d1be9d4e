using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The window of the shop, which shows one page at a time. Opened with the <see cref="SelectType"/> of the first page.</summary>
public sealed class ShopUI : UIOrderBase
{
    private const float TimeRefreshSeconds = 0.1f;

    // The pages, with the tabs that are lit while a page is shown. If a tab belongs to several pages, it leads to the first of them.
    private static readonly (SelectType Page, string Root, string[] Tabs)[] PageLayouts =
    [
        (SelectType.DailySource, "Content_DailySource", ["T_DailySource", "T_DailySource_NoPay"]),
        (SelectType.SupplyBox, "Content_SupplyBox", ["T_Box", "Tog_SupplyBox", "T_SupplyBox_NoPay"]),
        (SelectType.EquipmentBox, "Content_EquimentBox", ["T_Box", "Tog_EquimentBox", "T_EquipmentBox_NoPay"]),
        (SelectType.PaidPack, "Purchase", ["T_PayPackage"]),
        (SelectType.DiamondStore, "Panel", ["T_Diamond"]),
        (SelectType.Pilot, "Content_Pilot", ["T_Pilot"]),
    ];

    private static readonly (string Tab, UIEnum Screen)[] TabScreens =
    [
        ("T_DailySource", UIEnum.ShopUI), ("T_Box", UIEnum.SupplyBoxUI), ("T_Diamond", UIEnum.DiamondShopUI), ("T_Pilot", UIEnum.PilotDrawUI),
    ];

    private readonly Dictionary<SelectType, ShopPage> pages = new()
    {
        [SelectType.DailySource] = new DailyGoodsPage(),
        [SelectType.SupplyBox] = new SupplyBoxPage(),
        [SelectType.EquipmentBox] = new EquipmentBoxPage(),
        [SelectType.PaidPack] = new PaidPackPage(),
        [SelectType.DiamondStore] = new DiamondPage(),
        [SelectType.Pilot] = new PilotDrawPage(),
    };

    public ShopUI()
    {
        Weight = UIOrderManager.TabPageWeight;
        InitUIShowState(UIShowState.ShowAll, UIShowState.Show4);
    }

    public SelectType CurrentType { get; private set; }

    /// <summary>Whether the shop has finished showing its page, and can show another one.</summary>
    public bool isFinish { get; private set; }

    /// <summary>Shows a page.</summary>
    public void SetUIContent(SelectType page)
    {
        if (page == CurrentType || m_isDispose || Array.Find(PageLayouts, place => place.Page == page) is not { Root: not null } shown)
            return;
        isFinish = false;
        CurrentType = page;
        foreach (var place in PageLayouts)
            Get(place.Root).SetActive(place.Page == page);
        foreach (var tab in shown.Tabs)
            Get<Toggle>(tab).IsOn = true;
        var sellsBoxes = page is SelectType.SupplyBox or SelectType.EquipmentBox;
        Get("Panel_box").SetActive(sellsBoxes && HomeControl.CheckJumpUI(UIEnum.EquipmentBoxUI, showMessage: false));
        if (!pages[page].isInstance)
            pages[page].InstantiateNoNewItem(Get(shown.Root));
        pages[page].OnOpened();
        pages[page].UpdateCountdowns();
        isFinish = true;
    }

    /// <summary>Updates the page. Called when the player has bought something, or when something has become free.</summary>
    public void RefreshShopUI()
    {
        if (isFinish && !m_isDispose)
            pages[CurrentType].Refresh();
    }

    public override void OnWakeup()
    {
        if (isFinish)
            pages[CurrentType].OnWakeup();
    }

    public override void Dispose()
    {
        foreach (var page in pages.Values.Where(static page => page.isInstance))
            page.Dispose();
        base.Dispose();
    }

    protected override void Awake()
    {
        base.Awake();
        ShowTabs();
        var wanted = GetArg<SelectType>();
        SetUIContent(wanted == SelectType.None ? SelectType.DailySource : wanted);
        // Prices change when the player gets keys or letters, because these are used instead of diamonds.
        Listen(MyGlobalEventType.UserData_Change, _ => RefreshShopUI());
        Run(UpdateTimesPeriodically());
    }

    private void ShowTabs()
    {
        var sellsForDiamonds = ConfigMgr.Instance.constSettingConfig.DiamondShopSwitch == 1;
        Get("ToggleGroup").SetActive(sellsForDiamonds);
        Get("ToggleGroup_NoPay").SetActive(!sellsForDiamonds);
        Get("T_PayPackage").SetActive(false);
        foreach (var (tab, screen) in TabScreens)
            Get(tab).SetActive(HomeControl.CheckJumpUI(screen, showMessage: false));
        var pageOfEachTab = PageLayouts.SelectMany(static place => place.Tabs, static (place, tab) => (Tab: tab, place.Page)).DistinctBy(static one => one.Tab);
        foreach (var (tab, page) in pageOfEachTab)
            Get<Toggle>(tab).Changed.Add(isOn =>
            {
                if (isOn && !Array.Find(PageLayouts, place => place.Page == CurrentType).Tabs.Contains(tab))
                    SetUIContent(page);
            });
    }

    private IEnumerator UpdateTimesPeriodically()
    {
        while (true)
        {
            if (isFinish)
                pages[CurrentType].UpdateCountdowns();
            yield return Wait.RealSeconds(TimeRefreshSeconds);
        }
    }
}
