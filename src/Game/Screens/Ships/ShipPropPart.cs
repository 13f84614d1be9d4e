using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>
/// Shows the attributes and the skill of a ship or wingman, and what each star brings, scrolled to the next star.
/// Only the first call of <see cref="Refresh"/> fills it.
/// </summary>
public sealed class ShipPropPart : Component
{
    private const int SecondStar = 2;
    private const int IdsPerStar = 100;
    private const float StarStepGap = 31;
    private const int AttributesPerRow = 2;
    private const float AttributeHeight = 60;

    // The space between the blocks, and around them.
    private const float TotalGapHeight = 65;

    /// <summary>The template of a star's line.</summary>
    public SceneObject stepShowItem = null!;

    public LargeDrawing ShipIcon = null!;
    public Image Rare = null!;
    public Text ShipName = null!;
    public PropertiesShowItem[] Props = [];
    public PropertiesShowItem SkillItem = null!;
    public RectTransform StepContent = null!;
    public RectTransform baseTrans = null!;
    public RectTransform skillTrans = null!;
    public RectTransform stepTrans = null!;

    private bool isRefreshed;

    /// <param name="id">The id of the ship's row for its star, or of the wingman.</param>
    public void Refresh(STRItemType kind, int id)
    {
        if (isRefreshed)
            return;
        isRefreshed = true;
        if (kind == STRItemType.PlayerShip && PlayerShipDictionary.GetParam(id) is { } ship && ShipShowDataDictionary.GetParam(ship.ShipID) is { } look)
            Show(ship, look);
        else if (kind == STRItemType.WingMan && WingmanDictionary.GetParam(id) is { } wingman)
            Show(wingman);
    }

    private void Show(PlayerShip row, ShipShowData look)
    {
        var owned = PlayerShipControl.I.GetShipData(look.id);
        // A ship that the player doesn't have yet is shown with its first star and level.
        var level = (owned ?? new UserShipData(look.id, star: 1, level: 1)).GetUpLevelInfo();
        ShipIcon.Show(look, row.Star);
        ShowName(look.name, look.Rare);
        ShowAttributes(
            (EquipmentEnum.Atk, row.Attack + (level?.addAttack ?? 0)), (EquipmentEnum.HP, row.HP + (level?.addHP ?? 0)),
            (EquipmentEnum.DodgePer, row.DodgePer), (EquipmentEnum.DefensePer, row.DefensePer), (EquipmentEnum.CritPer, row.CritPer),
            (EquipmentEnum.CritPlus, row.CritPlus), (EquipmentEnum.AtkAddPlus, row.AtkAddPlus), (EquipmentEnum.Cure, row.Cure));
        ShowSkill(row.skillId);
        ShowStarSteps(owned?.Star ?? 0, UserShipData.MaxStars, (line, star, isReached) =>
        {
            ShowAttributeGains(line, StarUpgradePreview.OfShip(look.id, star - 1));
            return PlayerShipDictionary.GetParam(look.id + IdsPerStar * star) is { } step ? line.InitItem(isReached, star, step) : 0;
        });
    }

    private void Show(Wingman wingman)
    {
        var wingmen = WingmanControl.I;
        var level = wingmen.GetWingmanProperties(wingman.id);
        var star = wingmen.GetWingmanStarPro(wingman.id);
        ShipIcon.Show(wingman, wingmen.GetWingmanStar(wingman.id));
        ShowName(wingman.Name, wingman.Rare);
        if (star is null)
            return;
        ShowAttributes(
            (EquipmentEnum.Atk, star.AddATK + (level?.ATK ?? 0)), (EquipmentEnum.HP, star.AddHP + (level?.HP ?? 0)),
            (EquipmentEnum.WingmanAttackFactor, star.WingmanATK), (EquipmentEnum.DodgePer, star.DodgePer),
            (EquipmentEnum.DefensePer, star.DefensePer), (EquipmentEnum.CritPlus, star.CritPlus),
            (EquipmentEnum.WingmanAttackPlus, star.WingmanAttackPlus), (EquipmentEnum.AtkAddPlus, star.AtkAddPlus), (EquipmentEnum.CurePer, star.CurePer),
            (EquipmentEnum.GoldAddPlus, star.GoldAddPlus), (EquipmentEnum.Cure, star.Cure));
        ShowSkill(star.Buff2ID);
        ShowStarSteps(wingmen.CheckOwnWingman(wingman.id) ? star.Star : 0, wingman.StarMax, (line, number, isReached) =>
        {
            ShowAttributeGains(line, StarUpgradePreview.OfWingman(wingman.id, number - 1));
            return wingmen.GetWingmanStarPro(wingman.id, number) is { } step ? line.InitItem(isReached, number, step) : 0;
        });
    }

    private static void ShowAttributeGains(StepShowItem line, StarUpgradePreview? preview)
    {
        if (preview is not { AttributeComparisons: [var health, var attack, ..] })
            return;
        line.HealthText?.Content = $"+{Utils_String.FormatWithSeparators(health.Next - health.Now)}";
        line.AttackText?.Content = $"+{Utils_String.FormatWithSeparators(attack.Next - attack.Now)}";
        line.LevelCapText?.Content = preview.LevelCapComparison is { } caps ? $"{LangText.GetText("dengjishangxian")} {caps.Next}" : "";
    }

    private void ShowName(string name, int rare)
    {
        ShipName.Content = LangText.GetText(name);
        Rare.SetSpriteAuto(StrConst.GetShipRare(rare));
    }

    private void ShowAttributes(params ReadOnlySpan<(EquipmentEnum Kind, int Value)> attributes)
    {
        var shown = 0;
        foreach (var (kind, value) in attributes)
        {
            if (value < 1 || shown == Props.Length)
                continue;
            Props[shown].SceneObject.SetActive(true);
            Props[shown].SetAttribute(kind, value);
            shown++;
        }

        // The block has room for all attributes, so it shrinks by the rows that stay empty.
        baseTrans.Height -= (Props.Length - shown) / AttributesPerRow * AttributeHeight;
    }

    private void ShowSkill(int skill)
    {
        var row = skill == 0 ? null : EquipmentBuffDictionary.GetParam(skill);
        skillTrans.SceneObject.SetActive(row is not null);
        if (row is not null)
            skillTrans.Height += SkillItem.SetAttributeWithoutBestFitAndName(row);
    }

    /// <param name="ownedStar">The star of the player's ship or wingman, or 0 if the player doesn't have it.</param>
    /// <param name="fill">Fills the line for a star, and returns its height.</param>
    private void ShowStarSteps(int ownedStar, int lastStar, Func<StepShowItem, int, bool, float> fill)
    {
        var height = 0f;
        var reached = 0f;
        for (var star = SecondStar; star <= lastStar; star++)
        {
            var line = stepShowItem.Clone(StepContent);
            line.SetActive(true);
            height += fill(line.GetComponent<StepShowItem>()!, star, star <= ownedStar) + (star < lastStar ? StarStepGap : 0);
            if (star <= ownedStar)
                reached = height;
        }

        var above = baseTrans.Height + (skillTrans.SceneObject.ActiveSelf ? skillTrans.Height : 0);
        stepTrans.Height = ((RectTransform)Transform).Rect.Height - above - TotalGapHeight;
        StepContent.Height = height;
        // Scrolls to the next star, but not beyond the end of the list.
        StepContent.AnchoredPosition = new Vector2(0, Math.Clamp(height - StepContent.Parent!.SceneObject.RectTransform.Rect.Height, 0, reached));
    }
}
