/*
 * Fills a tip from the level's row and remembers that level, so that the texts and icons are set
 * only when the level changes. FightPrepareUI opens it through SetLevel and hides it through
 * CloseTip.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows what is special about a level of the endless lane, and the ships that are recommended for it.</summary>
public sealed class SetLevelInfo : Component
{
    private EndlessLevel? displayedLevel;

    public void SetLevel(int id)
    {
        SceneObject.SetActive(true);
        // The object is already active here, so reopening the tip for the same level shows what
        // was filled in earlier.
        if (EndlessLevelDictionary.GetParam(id) is not { } level || level == displayedLevel)
            return;
        displayedLevel = level;
        Transform.Find("levelInfoTxt")!.GetComponent<Text>()!.Content = LangText.GetText(level.levelAttribute);
        var ships = Transform.Find("shipSlotTrans")!.SceneObject;
        ships.SetActive(level.shipIDLst.Length > 0);
        // Slots beyond the end of the list get id 0, and ShowShip hides a slot whose id has no
        // ship.
        foreach (var (place, slot) in ships.GetChildrenTransform().Index())
            ShowShip(slot, level.shipIDLst.ElementAtOrDefault(place));
    }

    public void CloseTip() => SceneObject.SetActive(false);

    private static void ShowShip(Transform slot, int id)
    {
        var ship = ShipShowDataDictionary.QueryObject(id) ? ShipShowDataDictionary.GetParam(id) : null;
        slot.SceneObject.SetActive(ship is not null);
        if (ship is null)
            return;
        slot.GetComponent<Image>()?.SetSpriteAuto(StrConst.GetItemBoxNameByRare(ship.Rare));
        slot.Find("img_shipIcon")?.GetComponent<Image>()?.SetSpriteAuto(ship.icon, setNativeSize: true);
    }
}
