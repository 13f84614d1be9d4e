namespace Proj_pavik.UI.MainMenu;

/// <summary>The window with the six places where the player's treasure boxes open after some time.</summary>
public sealed class TreasureBoxUI : UIOrderBase
{
    // The tab of DailyPackUI that the button for keys opens.
    private const int KeyTabIndex = 3;

    private readonly List<TreasureBoxItem> boxItems = [];

    public TreasureBoxUI() => Weight = 70;

    private static TreasureBoxControl TreasureBoxControl => TreasureBoxControl.I;

    public override void Refresh()
    {
        boxItems.ForEach(static item => item.Refresh());
        ShowKeyCount();
    }

    /// <summary>Opens the places that the player's rank allows, because the rank may have risen in a window above this one.</summary>
    public override void OnWakeup()
    {
        boxItems.ForEach(static item => item.ItemSelected(isOn: false));
        TreasureBoxControl.CheckMilitaryRank();
        base.OnWakeup();
    }

    protected override void Awake()
    {
        base.Awake();
        TreasureBoxControl.CheckMilitaryRank();
        Get<Button>("btn_close").AddClick(CloseSelf);
        Get("Button_key").SetActive(ConfigMgr.Instance.constSettingConfig.ExShopBysideSwitch == 1);
        Get<Button>("Button_key").AddClick(static () => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.DailyPackageUI, KeyTabIndex));
        Get<Text>("Text_name").Content = LangText.GetText("ExNPC_17");
        Get<Text>("Text_des2").Content = LangText.GetText("ExEvent1000");
        for (var trench = 0; trench < TreasureBoxControl.TrenchCount; trench++)
            InitTargetItem(trench);
        Listen(MyGlobalEventType.UserData_Change, _ => ShowKeyCount());
    }

    private void ShowKeyCount() => Get<Text>("Text_key").Content = Utils_String.GetNumber(UserItemControl.I.GetItemNum(TreasureBoxControl.KeyItemId));

    private void InitTargetItem(int trench)
    {
        if (AssetLoader.Instance.LoadPrefab("Item/TreasureBoxItem") is not { } template)
            return;
        var item = new TreasureBoxItem();
        item.Instantiate(template, Get("BoxItemsRect").Transform);
        item.Inititem(trench);
        CallOnDestroy(item.Dispose);
        boxItems.Add(item);
    }
}
