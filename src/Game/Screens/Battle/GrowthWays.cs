namespace Proj_pavik.UI.MainMenu;

/// <summary>The ways from a lost battle to what makes the player stronger, as far as they are open, and what waits at the end of each.</summary>
internal sealed class GrowthWays(UIObject window)
{
    private static ShipShowData? Ship => PlayerShipControl.I.GetShipShowData(GlobalConst.SetShip1);

    /// <param name="leave">Takes the player home, where what he has chosen opens first.</param>
    public void Show(Action leave)
    {
        AddWay("btnShipUpgrade", leave, UIEnum.ShipCustomUI, Ship?.id);
        AddWay("btnWeaponUpgrade", leave, UIEnum.EquipmentUI);
        window.Get("Growth").SetActive(window.Get("btnShipUpgrade").ActiveSelf || window.Get("btnWeaponUpgrade").ActiveSelf);
        ShowShip();
        ShowEquipment();
    }

    /// <summary>Also when what the battle has brought changes: a level may be paid with it.</summary>
    public void ShowShip()
    {
        if (Ship is not { } row)
            return;
        var ship = new HangarShip(row);
        window.Get<Image>("ShipIcon").SetSpriteAuto(ship.Picture);
        window.Get<Text>("ShipName").Content = LangText.GetText(ship.Name);
        window.Get<Text>("ShipNote").Content = DescribeNextLevel(ship);
    }

    private void AddWay(string button, Action leave, UIEnum screen, params object?[] args)
    {
        window.Get(button).SetActive(HomeControl.CheckJumpUI(screen, showMessage: false));
        window.Get<Button>(button).AddClick(() =>
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchBackHomeFirstUI, [screen, .. args]);
            leave();
        });
    }

    // Who can't pay learns what to look for.
    private static string DescribeNextLevel(HangarShip ship)
    {
        if (ship.Level >= ship.LevelCap)
            return LangText.GetFormat("Defeat_ShipLevel", ship.Level);
        return UserItemControl.GetItemList(ship.LevelPrice).Find(static item => CountWithLoot(item.ID) < item.Num) is { ID: not 0 } lacking
            ? LangText.GetFormat("Defeat_ShipLacks", ship.Level + 1, lacking.Num, LangText.GetText(STRItemDictionary.GetParam(lacking.ID)?.Name))
            : LangText.GetFormat("Defeat_ShipRises", ship.Level + 1);
    }

    private static int CountWithLoot(int item)
        => UserItemControl.I.GetItemNum(item) + TempDataManager.Instance.GetMyTempPackages().Where(reward => reward.mItemID == item).Sum(static reward => reward.mItemNum);

    private void ShowEquipment()
    {
        var better = Enumerable.Range(0, ShipSlotControl.SlotCount).Count(EquipmentControl.I.IsCanReplacedEquip);
        window.Get("EquipmentNote").SetActive(better > 0);
        window.Get<Text>("EquipmentNote").Content = LangText.GetFormat("Defeat_Better", better);
    }
}
