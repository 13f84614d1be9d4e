/*
 * Turns the opening arguments into a HangarUnit, so that ships and wingmen share one way of being
 * drawn. Refresh fills the heading from that unit, and ShowEffects then lists its effects with the
 * levels that unlock them. If the kind and the row don't fit together, CreateUnit returns null and
 * Refresh leaves the content untouched.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows what a ship or wingman gains at certain levels, up to its next level cap. Opened with the kind (STRItemType) and the row.</summary>
public sealed class WingmanDetalUI : UIOrderBase
{
    private const int SortingOrderAbovePages = 999;

    public WingmanDetalUI() => Weight = 200;

    public override void Refresh()
    {
        gameObject.GetComponent<Canvas>()!.SortingOrder = SortingOrderAbovePages;
        if (CreateUnit() is not { } unit)
            return;
        // A unit that the player doesn't own is shown at level 0, whatever its Level says.
        Get<Text>("LevelText").Content = $"Lv.{(unit.IsOwned ? unit.Level : 0)}";
        Get<LocalisedText>("NameText").Key = unit.NameKey;
        Get<Image>("RareImg").SetSpriteAuto(StrConst.GetShipRare(unit.Rarity));
        Get<LargeDrawing>("ShipImg").Show(unit);
        ShowEffects(unit);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("CloseButton").AddClick(CloseSelf);
        Get<Button>("btn_close").AddClick(CloseSelf);
    }

    private HangarUnit? CreateUnit() => GetArg<STRItemType>(0) switch
    {
        STRItemType.PlayerShip when GetArg<ShipShowData>() is { } ship => new HangarShip(ship),
        STRItemType.WingMan when GetArg<Wingman>() is { } wingman => new HangarWingman(wingman),
        _ => null,
    };

    private void ShowEffects(HangarUnit unit)
    {
        // TakeWhile stops at the first level above the cap, so the levels must ascend. With levels
        // 10, 20, 30 and 40 and a cap of 30, three rows appear.
        var open = unit.UnlockableEffects.Zip(unit.EffectUnlockLevels).TakeWhile(effect => effect.Second <= unit.NextLevelCap);
        Cells<KitIndicator>("EffectContent").Show(open.Index(), (row, next) => ShowEffect(row, unit, next.Index, next.Item.First, next.Item.Second));
    }

    private static void ShowEffect(KitIndicator row, HangarUnit unit, int place, EquipmentProperties effect, int level)
    {
        // Places count from 0: with two unlocked effects, places 0 and 1 are lit and labelled as
        // stages 1 and 2.
        var isReached = place < unit.UnlockedEffectCount;
        row.IsLit = isReached;
        SetRowText(row, "LvText", LangText.GetFormat("levelStage", place + 1));
        SetRowText(row, "EffectText", effect.ToString(plus: true));
        row.Transform.Find("Icon")!.GetComponent<Image>()!.SetSpriteAuto($"prop_{(int)effect.Key}");
        var barrier = unit.Kind == STRItemType.PlayerShip ? "zhanjishengzhiXXji" : "liaojitishengzhiXXji";
        SetRowText(row, "UnlockText", isReached ? LangText.GetText("yijiesuo") : LangText.GetFormat(barrier, level));
    }

    private static void SetRowText(KitIndicator row, string name, string words) => row.Transform.Find(name)!.GetComponent<Text>()!.Content = words;
}
