namespace Proj_pavik.UI.MainMenu;

/// <summary>The six places where treasure boxes open.</summary>
public sealed class TreasureBoxUI : UIOrderBase
{
    // Of the shop's pages for packs.
    private const int KeyPage = 3;

    private readonly List<TreasureBoxItem> items = [];

    public TreasureBoxUI() => Weight = 70;

    private static TreasureBoxControl Boxes => TreasureBoxControl.I;

    public override void Refresh()
    {
        items.ForEach(static item => item.Refresh());
        ShowKeys();
    }

    /// <summary>Whatever lay above it may have raised the rank.</summary>
    public override void OnWakeup()
    {
        items.ForEach(static item => item.ItemSelected(isOn: false));
        Boxes.CheckMilitaryRank();
        base.OnWakeup();
    }

    protected override void Awake()
    {
        base.Awake();
        Boxes.CheckMilitaryRank();
        Get<Button>("btn_close").AddClick(CloseSelf);
        Get("Button_key").SetActive(ConfigMgr.Instance.constSettingConfig.ExShopBysideSwitch == 1);
        Get<Button>("Button_key").AddClick(static () => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.DailyPackageUI, KeyPage));
        Get<Text>("Text_name").Content = LangText.GetText("ExNPC_17");
        Get<Text>("Text_des2").Content = LangText.GetText("ExEvent1000");
        for (var trench = 0; trench < TreasureBoxControl.TrenchCount; trench++)
            InitTargetItem(trench);
        Hear(MyGlobalEventType.UserData_Change, _ => ShowKeys());
    }

    private void ShowKeys() => Get<Text>("Text_key").Content = Utils_String.GetNumber(UserItemControl.I.GetItemNum(TreasureBoxControl.KeyItem));

    private void InitTargetItem(int trench)
    {
        if (AssetLoader.Instance.LoadPrefab("Item/TreasureBoxItem") is not { } template)
            return;
        var item = new TreasureBoxItem();
        item.Instantiate(template, Get("BoxItemsRect").Transform);
        item.Inititem(trench);
        AtEnd(item.Dispose);
        items.Add(item);
    }
}
