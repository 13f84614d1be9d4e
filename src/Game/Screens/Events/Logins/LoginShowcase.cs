namespace Proj_pavik;

/// <summary>
/// Shows the best gift of a week in a large picture: a ship or wingman with its power.
/// If the gift is only a part, the whole ship or wingman is shown.
/// </summary>
public sealed class LoginShowcase : Component
{
    public LargeDrawing Drawing = null!;
    public Image ClassImage = null!;
    public LocalisedText NameText = null!;
    public Text NoteText = null!;

    /// <param name="note">The text that tells when the player gets the gift.</param>
    public void Show(int item, string note)
    {
        NoteText.Content = note;
        var unit = FindHangarUnit(item);
        SceneObject.SetActive(unit is not null);
        if (unit is null)
            return;
        Drawing.Show(unit);
        ClassImage.SetSpriteAuto(StrConst.GetShipRare(unit.Rarity));
        NameText.Key = unit.NameKey;
        if (STRItemDictionary.GetParam(item) is { Type: STRItemType.PlayerShip or STRItemType.WingMan })
            NoteText.Content = $"{note} · {LangText.GetFormat("Hangar_Power", PowerFormatter.Format(unit.Power))}";
    }

    private static HangarUnit? FindHangarUnit(int item)
    {
        int? shipId = null;
        int? wingmanId = null;
        switch (STRItemDictionary.GetParam(item))
        {
            case { Type: STRItemType.PlayerShip, ItemEffectArray: [var effect, ..] }:
                shipId = PlayerShipDictionary.GetParam(ItemEffectInterpreter.GetPlayerShipByEffect(effect))?.ShipID;
                break;
            case { Type: STRItemType.WingMan, ItemEffectArray: [var effect, ..] }:
                wingmanId = ItemEffectInterpreter.GetWingmanByEffect(effect);
                break;
        }

        var ship = ShipShowDataDictionary.GetParamList().Find(row => row.id == shipId || row.unlockItem.FirstOrDefault() == item);
        if (ship is not null)
            return new HangarShip(ship);
        var wingman = WingmanDictionary.GetParamList().Find(row => row.id == wingmanId || row.unlockItem.FirstOrDefault() == item);
        return wingman is null ? null : new HangarWingman(wingman);
    }
}
