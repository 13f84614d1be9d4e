/*
 * Draws the cell from itemRow, ItemType and TempPackage, which SetData fills before Refresh leads
 * here. InitDataByType first hides the parts that only some kinds of reward use, then lets one
 * Prepare method choose the look. That method returns rarity, frame and name, but leaves the
 * picture in iconSprite and turns on its own extra parts.
 */
namespace Proj_pavik.UI.MainMenu;

/// <content>The picture, frame, name and count for each kind of reward.</content>
public sealed partial class BoxRewardItem
{
    /// <summary>Updates everything that the cell shows of the reward.</summary>
    public void InitDataByType()
    {
        nameText.SceneObject.SetActive(showName);
        // A cell can be filled again with another kind of reward, so marks left from the last one
        // have to go first.
        suitBackground.SetActive(false);
        suitIcon.SceneObject.SetActive(false);
        pilotFrame?.SceneObject.SetActive(false);
        rarityImage.SceneObject.SetActive(false);
        if (itemRow is null)
            return;
        // With no effects in the row, an empty one keeps the lookups below from getting null.
        var effect = itemRow.ItemEffectArray.FirstOrDefault() ?? new ItemEffect();
        // A case whose lookup finds nothing falls through to the plain item look, as does
        // equipment that is still to be drawn, where Piece is null.
        var (rarity, frameSprite, nameKey) = ItemType switch
        {
            STRItemType.ChangeToEquipment when Piece is { } piece => PrepareEquipmentLook(piece),
            STRItemType.PlayerShip when PlayerShipDictionary.GetParam(ItemEffectInterpreter.GetPlayerShipByEffect(effect)) is { } ship
                && ShipShowDataDictionary.GetParam(ship.ShipID) is { } row => PrepareShipLook(row),
            STRItemType.WingMan when WingmanDictionary.GetParam(ItemEffectInterpreter.GetWingmanByEffect(effect)) is { } row => PrepareWingmanLook(row),
            STRItemType.PilotPlayer when PilotShowConfigDictionary.GetParam(ItemEffectInterpreter.GetPilotByEffect(effect)) is { } row => PreparePilotLook(row),
            _ => PrepareItemLook(itemRow),
        };
        cell.SetRarityAndFrame(rarity, frameSprite);
        nameText.Content = LangText.GetText(nameKey);
        // Must follow the switch, because the Prepare method called there sets iconSprite.
        iconImage.SetSpriteAuto(iconSprite);
        // Goes by type and not by the look chosen above, so a ship drawn as a plain item still has
        // no number.
        SetNumTxtVisible(ItemType switch
        {
            // A single piece of equipment is shown without a number.
            STRItemType.ChangeToEquipment => TempPackage?.mItemNum > 1,
            STRItemType.PlayerShip or STRItemType.WingMan or STRItemType.PilotPlayer => false,
            _ => true,
        });
        // Text in ExtraWork replaces the count. The text is set even while hidden, ready for
        // SetItemVisible.
        countText.Content = itemRow.ExtraWork.Length > 0 ? itemRow.ExtraWork : $"x{Utils_String.GetNumber(TempPackage?.mItemNum ?? 0)}";
    }

    private (int Rarity, string Frame, string Name) PrepareItemLook(STRItem row)
    {
        iconSprite = row.Sprite;
        return (row.Rate, StrConst.GetItemBoxNameByRare(row.Rate), row.Name);
    }

    private (int Rarity, string Frame, string Name) PrepareEquipmentLook(Equipment piece)
    {
        // For 0 this does nothing, and the suit mark stays hidden as set in InitDataByType.
        SetEqTypeImg(piece.suitPropID);
        iconSprite = piece.icon;
        return (piece.Rare, StrConst.GetItemBoxNameByRare(piece.Rare), piece.name);
    }

    private (int Rarity, string Frame, string Name) PrepareShipLook(ShipShowData ship)
    {
        iconSprite = ship.icon;
        return (ship.RareColor, StrConst.GetShipItemBg(isShip: true, ship.RareColor), ship.name);
    }

    private (int Rarity, string Frame, string Name) PrepareWingmanLook(Wingman wingman)
    {
        iconSprite = wingman.Icon;
        return (wingman.RareColor, StrConst.GetShipItemBg(isShip: false, wingman.RareColor), wingman.Name);
    }

    private (int Rarity, string Frame, string Name) PreparePilotLook(PilotShowConfig pilot)
    {
        iconSprite = pilot.PilotIcon;
        rarityImage.SceneObject.SetActive(true);
        // The rarity is part of both sprite names: 3 gives wb_3 and pzk_3.
        rarityImage.SetSpriteAuto($"wb_{pilot.Rare}");
        pilotFrame?.SceneObject.SetActive(true);
        pilotFrame?.SetSpriteAuto($"pzk_{pilot.Rare}");
        return (pilot.Rare, StrConst.GetPilotItemBg(pilot.Rare), pilot.PilotName);
    }
}
