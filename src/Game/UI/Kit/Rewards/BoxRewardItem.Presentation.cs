/*
 * Opens the window that presents a new ship, wingman or pilot, chosen by ItemType, and leaves the
 * reward itself unchanged.
 */
namespace Proj_pavik.UI.MainMenu;

/// <content>The effects with which new ships, wingmen and pilots are presented.</content>
public sealed partial class BoxRewardItem
{
    public void ShowWingmanObtain()
    {
        var id = TempPackage?.mWingmanID ?? 0;
        var windows = FerroxEntry.GetModule<UIModule>();
        switch (ItemType)
        {
            // Without a row for the id no window opens; a pilot's id is passed on without a
            // lookup.
            case STRItemType.PlayerShip when PlayerShipDictionary.GetParam(id) is { } ship:
                windows.Show<GetShipUI>(ItemType, ship);
                break;
            case STRItemType.WingMan when WingmanDictionary.GetParam(id) is { } wingman:
                windows.Show<GetShipUI>(ItemType, wingman);
                break;
            case STRItemType.PilotPlayer:
                windows.Show<PilotShowUI>(id);
                break;
        }
    }
}
