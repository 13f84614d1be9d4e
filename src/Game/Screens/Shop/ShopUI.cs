namespace Proj_pavik.UI.MainMenu;

/// <summary>The shop, a page at a time. Opened with the <see cref="SelectType"/> to begin with.</summary>
public sealed class ShopUI : UIOrderBase
{
    private static readonly (SelectType Page, string Tab, string Root, UIEnum OpenedBy)[] Places =
    [
        (SelectType.DailySource, "T_DailySource", "Content_DailySource", UIEnum.ShopUI),
        (SelectType.SupplyBox, "T_Box", "Content_SupplyBox", UIEnum.SupplyBoxUI),
        (SelectType.EquipmentBox, "T_Box", "Content_EquimentBox", UIEnum.SupplyBoxUI),
        (SelectType.PaidPack, "T_PayPackage", "Purchase", UIEnum.DP_PayPack),
        (SelectType.DiamondStore, "T_Diamond", "Panel", UIEnum.DiamondShopUI),
        (SelectType.Pilot, "T_Pilot", "Content_Pilot", UIEnum.PilotDrawUI),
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
        Weight = 55;
        InitUIShowState(UIShowState.ShowAll, UIShowState.Show4);
    }

    public SelectType CurrentType { get; private set; }

    /// <summary>Whether the page is there, so that it takes another one.</summary>
    public bool isFinish { get; private set; }

    /// <summary>Turns to a page.</summary>
    public void SetUIContent(SelectType page)
    {
        if (page == CurrentType || m_isDispose)
            return;
        isFinish = false;
        CurrentType = page;
        foreach (var place in Places)
            Get(place.Root).SetActive(place.Page == page);
        if (Array.Find(Places, place => place.Page == page) is not { Root: not null } shown)
            return;
        Get<Toggle>(shown.Tab).IsOn = true;
        if (!pages[page].isInstance)
            pages[page].InstantiateNoNewItem(Get(shown.Root));
        pages[page].Open();
        isFinish = true;
    }

    /// <summary>Something was bought or has become free.</summary>
    public void RefreshShopUI()
    {
        if (isFinish && !m_isDispose)
            pages[CurrentType].Refresh();
    }

    public override void OnWakeup()
    {
        if (isFinish)
            pages[CurrentType].Wake();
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
        foreach (var tab in Places.DistinctBy(static place => place.Tab))
        {
            Get(tab.Tab).SetActive(tab.Page != SelectType.PaidPack && HomeControl.CheckJumpUI(tab.OpenedBy, showMessage: false));
            Get<Toggle>(tab.Tab).Changed.Add(isOn =>
            {
                if (isOn && Array.Find(Places, place => place.Page == CurrentType).Tab != tab.Tab)
                    SetUIContent(tab.Page);
            });
        }

        SetUIContent(GetArg<SelectType>() is var page and not SelectType.None ? page : SelectType.DailySource);
    }
}
