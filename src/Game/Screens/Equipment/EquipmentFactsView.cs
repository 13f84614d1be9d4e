namespace Proj_pavik;

/// <summary>Shows all details of a piece of equipment: its name, its attributes and what its level adds, and below that its skill and its suit.</summary>
public sealed class EquipmentFactsView : Component
{
    private const float SectionGap = 12;
    private const int HalfSuitPieceCount = 2;
    private const int FullSuitPieceCount = 4;
    private const string BonusColor = "#ffa23e";

    private static readonly Color MetColor = Color.FromBytes(140, 255, 71);
    private static readonly Color UnmetColor = Color.FromBytes(146, 181, 213);

    public KitCell cell = null!;
    public SceneObject TypeBG = null!;
    public Image typeMark = null!;
    public Text txt_name = null!;
    public Text txt_part = null!;
    public Text txt_rare = null!;
    public Text txt_lv = null!;

    /// <summary>The group for the attributes and what the level adds to them, beside the picture.</summary>
    public VerticalLayoutGroup AttributeLayout = null!;

    /// <summary>The group for all other lines, with their headings.</summary>
    public VerticalLayoutGroup SectionLayout = null!;

    /// <summary>The line that is copied for each attribute. It also shows how much the attribute would change if the player wore the piece.</summary>
    public PropertiesShowItem propItem = null!;

    /// <summary>The line that is copied for everything else.</summary>
    public PropertiesShowItem wordItem = null!;

    public SceneObject LevelBonusHeading = null!;
    public SceneObject SkillHeading = null!;
    public SceneObject SuitHeading = null!;
    public Text SuitTitleText = null!;

    private readonly List<SceneObject> lines = [];

    private static EquipmentControl EquipmentControl => EquipmentControl.I;

    /// <param name="piece">The player's piece, or null if only the kind of equipment is shown.</param>
    /// <returns>The height of everything that is shown.</returns>
    public float Show(Equipment row, EquipmentRunTimeData? piece = null)
    {
        lines.ForEach(static line => line.DestroyNow());
        lines.Clear();
        ShowHeader(row, piece);
        ShowAttributes(row, piece);
        ShowLevelBonus(row, piece);
        var attributes = AttributeLayout.SceneObject.RectTransform;
        var lowest = Math.Max(cell.SceneObject.RectTransform.Height, AttributeLayout.PreferredHeight - attributes.AnchoredPosition.Y);
        SectionLayout.SceneObject.RectTransform.AnchoredPosition = new Vector2(0, -lowest - SectionGap);
        ShowSkill(row.BuffID == 0 ? null : EquipmentBuffDictionary.GetParam(row.BuffID));
        ShowSuit(row.Suit);
        return SectionLayout.PreferredHeight - SectionLayout.SceneObject.RectTransform.AnchoredPosition.Y;
    }

    private static string DescribeLevel(Equipment row, EquipmentRunTimeData? piece)
    {
        var level = piece?.Level ?? 0;
        var experience = piece?.curExp ?? 0;
        var words = LangText.FormatNameAndValue(LangText.GetText("dengji"), $"{level}/{row.Level}");
        if (level >= row.Level)
            return $"{words} ({LangText.GetText("maxLv")})";
        if (EquipmentUpInfo.FindByRarityAndLevel(row.Rare, level + 1) is not { Exp: > 0 } next)
            return words;
        return $"{words} ({Math.Clamp(experience * 100L / next.Exp, 0, 100)}%)";
    }

    private void ShowHeader(Equipment row, EquipmentRunTimeData? piece)
    {
        var color = ColorConst.GetColorByRare(row.Rare);
        cell.Show(row.Rare, row.icon, BaseSlotInfo.DescribeLevel(piece?.Level ?? 0));
        txt_name.Content = LangText.GetText(row.name);
        txt_name.Color = color;
        txt_part.Content = LangText.GetText($"partName{row.part}");
        txt_rare.Content = LangText.GetText($"EquipRare_{row.Rare}");
        txt_rare.Color = color;
        txt_lv.Content = DescribeLevel(row, piece);
        SuitMark.ShowOrHide(row.Suit, TypeBG, typeMark);
    }

    private void ShowAttributes(Equipment row, EquipmentRunTimeData? piece)
    {
        var replaces = piece is { isEquip: false } && EquipmentControl.CurrentEquipment[row.part - 1] is not null;
        foreach (var property in row.BaseProperties)
        {
            if (property.Value <= 0)
                continue;
            var line = AddLine(propItem, AttributeLayout);
            line.SetAttribute(property.Key, property.Value);
            line.GetComponent<AttributeChangeView>()!.Show(property.Key, replaces ? EquipmentControl.GetAttributeGain(piece!, property.Key) : null);
        }
    }

    private void ShowLevelBonus(Equipment row, EquipmentRunTimeData? piece)
    {
        var level = piece is { Level: >= 1 } ? piece.LevelRow : null;
        MoveHeadingToEnd(LevelBonusHeading, level is not null);
        if (level is null)
            return;
        AddBonusLine(row, EquipmentEnum.Atk, level.Effect1 / 100);
        AddBonusLine(row, EquipmentEnum.HP, level.Effect2 / 100);
    }

    private void AddBonusLine(Equipment row, EquipmentEnum kind, int percent)
    {
        if (row.GetBaseValue(kind) is > 0 and var amount)
            AddLine(wordItem, AttributeLayout).SetAttrAttributeWithPercent(kind, percent, (int)Math.Ceiling(amount * percent / 100.0));
    }

    private void ShowSkill(EquipmentBuff? skill)
    {
        MoveHeadingToEnd(SkillHeading, skill is not null);
        if (skill is not null)
            AddLine(wordItem).SetAttributeWithoutBestFit(skill);
    }

    private void ShowSuit(SuitProp? suit)
    {
        MoveHeadingToEnd(SuitHeading, suit is not null);
        if (suit is null)
            return;
        var worn = EquipmentControl.GetSuitPropCount(suit.id);
        SuitTitleText.Content = $"{LangText.GetText(suit.propName)} <color=#8cff47>({worn}/{FullSuitPieceCount})</color>";
        AddSuitLine(HalfSuitPieceCount, worn).SetAttributeWithPrefix(GetSuitPrefix(HalfSuitPieceCount), suit.propEffect2, decimals: 1, BonusColor);
        var whole = AddSuitLine(FullSuitPieceCount, worn);
        if (suit.buffID != 0)
            whole.SetAttributeWithoutBestFitAndName(EquipmentBuffDictionary.GetParam(suit.buffID), GetSuitPrefix(FullSuitPieceCount));
        else
            whole.SetAttributeWithPrefix(GetSuitPrefix(FullSuitPieceCount), suit.propEffect4, decimals: 1, BonusColor);
    }

    private static string GetSuitPrefix(int pieces) => LangText.GetFormat("suitPropTip", pieces) + " ";

    private PropertiesShowItem AddSuitLine(int needed, int worn)
    {
        var line = AddLine(wordItem);
        line.text.Color = worn >= needed ? MetColor : UnmetColor;
        return line;
    }

    // The headings are part of the template. A heading moves to the end before its lines are added, so that they come below it.
    private static void MoveHeadingToEnd(SceneObject heading, bool isShown)
    {
        heading.SetActive(isShown);
        heading.Transform.MoveToLastSibling();
    }

    private PropertiesShowItem AddLine(PropertiesShowItem pattern, VerticalLayoutGroup? group = null)
    {
        group ??= SectionLayout;
        var line = pattern.SceneObject.Clone(group.Transform);
        lines.Add(line);
        line.SetActive(true);
        // The height of a long text depends on its width.
        line.RectTransform.Width = group.SceneObject.RectTransform.Rect.Width;
        return line.GetComponent<PropertiesShowItem>()!;
    }
}
