namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the buttons that lead from a lost battle to screens where the player can grow stronger, and what the player could do there now.</summary>
internal sealed class UpgradeSuggestionsView(UIObject window)
{
    private static ShipShowData? Ship => PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip1);

    /// <param name="leave">Called when the player has tapped a button. It has to take the player home, where the chosen screen then opens.</param>
    public void Show(Action leave)
    {
        BindScreenButton("btnShipUpgrade", leave, UIEnum.ShipCustomUI, Ship?.id);
        BindScreenButton("btnWeaponUpgrade", leave, UIEnum.EquipmentUI);
        window.Get("Growth").SetActive(window.Get("btnShipUpgrade").ActiveSelf || window.Get("btnWeaponUpgrade").ActiveSelf);
        ShowShip();
        ShowBetterEquipmentCount();
    }

    /// <summary>
    /// Shows the ship, and whether the player can pay for its next level.
    /// To be called again when the rewards of the battle change, because the player can pay with them.
    /// </summary>
    public void ShowShip()
    {
        if (Ship is not { } row)
            return;
        var ship = new HangarShip(row);
        window.Get<Image>("ShipIcon").SetSpriteAuto(ship.SpriteName);
        window.Get<Text>("ShipName").Content = LangText.GetText(ship.NameKey);
        window.Get<Text>("ShipNote").Content = DescribeNextLevel(ship);
    }

    private void BindScreenButton(string button, Action leave, UIEnum screen, params object?[] args)
    {
        window.Get(button).SetActive(HomeControl.CheckJumpUI(screen, showMessage: false));
        window.Get<Button>(button).AddClick(() =>
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchBackHomeFirstUI, [screen, .. args]);
            leave();
        });
    }

    // If the player can't pay for the next level, the text names the item that is lacking.
    private static string DescribeNextLevel(HangarShip ship)
    {
        if (ship.Level >= ship.LevelCap)
            return LangText.GetFormat("Defeat_ShipLevel", ship.Level);
        return UserItemControl.GetItemList(ship.NextLevelPrice).Find(static item => CountOwnedAndLooted(item.ID) < item.Num) is { ID: not 0 } lacking
            ? LangText.GetFormat("Defeat_ShipLacks", ship.Level + 1, lacking.Num, LangText.GetText(STRItemDictionary.GetParam(lacking.ID)?.Name))
            : LangText.GetFormat("Defeat_ShipRises", ship.Level + 1);
    }

    private static int CountOwnedAndLooted(int item)
        => UserItemControl.I.GetItemNum(item)
            + TempDataManager.Instance.GetMyTempPackages().Where(reward => reward.mItemID == item).Sum(static reward => reward.mItemNum);

    private void ShowBetterEquipmentCount()
    {
        var better = Enumerable.Range(0, ShipSlotControl.SlotCount).Count(EquipmentControl.I.IsCanReplacedEquip);
        window.Get("EquipmentNote").SetActive(better > 0);
        window.Get<Text>("EquipmentNote").Content = LangText.GetFormat("Defeat_Better", better);
    }
}
