namespace Proj_pavik.UI.MainMenu;

/// <summary>The ways from a lost battle to what makes the player stronger, as far as they are open.</summary>
internal sealed class GrowthWays(UIObject window)
{
    private static readonly (string Button, UIEnum Screen)[] Ways = [("btnShipUpgrade", UIEnum.ShipCustomUI), ("btnWeaponUpgrade", UIEnum.EquipmentUI)];

    /// <param name="leaveFor">Takes the player there.</param>
    public void Show(Action<UIEnum> leaveFor)
    {
        foreach (var (button, screen) in Ways)
        {
            window.Get(button).SetActive(HomeControl.CheckJumpUI(screen, showMessage: false));
            window.Get<Button>(button).AddClick(() => leaveFor(screen));
        }

        window.Get("Growth").SetActive(Array.Exists(Ways, way => window.Get(way.Button).ActiveSelf));
    }
}
