/*
 * Builds the tabs from one table, which pairs each button with its screen and its unlock check. A
 * tap on an unlocked tab only sends SwitchHomeMenu with that screen; the listeners do the
 * switching. When the window sleeps or wakes, its canvas moves between two sorting orders.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The bar at the bottom of the home screen, with its five tabs.</summary>
public sealed class HomeMenuUI : UIOrderBase
{
    private const int CoveredSortingOrder = 13;
    private const int TopSortingOrder = 100;
    private const int MissionTabIndex = 2;
    private const float AdFreeStartSeconds = 10;

    /// <summary>
    /// The order matters: SwitchTog and MissionTabIndex count by position in this table, so a new
    /// row before the mission tab also shifts that index.
    /// </summary>
    private static readonly (string Outlet, UIEnum Screen, Func<bool, bool> IsUnlocked)[] MenuEntries =
    [
        ("HomeMenuChallenge", UIEnum.ChallengeUI, HomeControl.IsUnLockChallengeUI),
        ("HomeMenuShip", UIEnum.ShipCustomUI, HomeControl.IsUnLockShipUI),
        ("HomeMenuMission", UIEnum.SelectMissionUI, static _ => true),
        ("HomeMenuWeapon", UIEnum.EquipmentUI, HomeControl.IsUnLockEquipUI),
        ("HomeMenuShop", UIEnum.ShopUI, HomeControl.IsUnLockShopUI),
    ];

    private HomeMenuItem[] items = [];

    public HomeMenuUI() => Weight = 0;

    /// <param name="index">The index of the tab, from 0 for the leftmost one.</param>
    public void SwitchTog(int index)
    {
        items[index].toggle.IsOn = true;
        if (Time.SecondsSinceSceneLoad > AdFreeStartSeconds)
            InsertADControl.I.CheckUISwitch();
    }

    public override void OnSleep(int weight) => SetSortingOrder(CoveredSortingOrder);

    public override void OnWakeup()
    {
        SetSortingOrder(TopSortingOrder);
        // The locks are read again here, because a tab may have been unlocked since the bar last
        // had the top place.
        foreach (var (item, place) in items.Zip(MenuEntries))
            item.RefreshLockState(place.IsUnlocked(false));
    }

    /// <summary>
    /// Left empty so that closing windows by weight doesn't close the bar.
    /// </summary>
    public override void CloseByWeight(int weight) { }

    protected override void InitializeComponent()
    {
        items = Array.ConvertAll(MenuEntries, place => Get<HomeMenuItem>(place.Outlet));
        items[MissionTabIndex].toggle.IsOn = true;
        foreach (var (item, place) in items.Zip(MenuEntries))
            item.InitItem(() => Open(place), place.IsUnlocked(false));
    }

    private static void Open((string Outlet, UIEnum Screen, Func<bool, bool> IsUnlocked) place)
    {
        if (place.IsUnlocked(true))
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, place.Screen);
    }

    private void SetSortingOrder(int order)
    {
        gameObject.GetComponent<Canvas>()!.SortingOrder = order;
        AutoSetCanvasLayers();
    }
}
