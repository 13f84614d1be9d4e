namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// All about a piece of equipment. Opened with the piece or its row alone, or for the equipment screen with the piece and whether it can be worn,
/// taken off and merged, and whether it is better than what is worn.
/// </summary>
public sealed class EquipDetalUI : UIOrderBase
{
    private const int PiecesInSuit = 4;
    private const int PiecesForHalf = 2;
    private const string Better = "#ffa23e";
    private const float RoomAround = 690;

    private static readonly Color Met = Color.FromBytes(140, 255, 71);
    private static readonly Color NotMet = Color.FromBytes(146, 181, 213);

    private EquipmentRunTimeData? piece;
    private Equipment row = null!;

    public EquipDetalUI() => (Weight, UINode) = (200, EUINode.UITip);

    private static EquipmentUI? Screen => Module.GetUI<EquipmentUI>();

    public override void Dispose()
    {
        base.Dispose();
        BannerADControl.I.ChechClose(GetType().FullName!);
    }

    protected override void Awake()
    {
        piece = GetArg<EquipmentRunTimeData>();
        row = piece?.equipment ?? GetArg<Equipment>()!;
        Get<Button>("btn_close").AddClick(CloseSelf);
        Get<Button>("Background").AddClick(CloseSelf);
        ShowButtons();
        ShowHeading();
        ShowBase();
        ShowLevelBonus();
        ShowBuff();
        ShowSuit();
        Get("Body").RectTransform.Height = Get<VerticalLayoutGroup>("PropPart").PreferredHeight + RoomAround;
        base.Awake();
        BannerADControl.I.ChechCanShow(GetType().FullName!);
    }

    private void ShowButtons()
    {
        var (wears, takesOff, merges, isBetter) = (GetArg<bool>(1), GetArg<bool>(2), GetArg<bool>(3), GetArg<bool>(4));
        Bind("btn_install", wears, screen => screen.SwitchOrWearEquip(piece!));
        Bind("btn_unInstall", takesOff, screen => screen.RemoveEquipment(piece!));
        Bind("btn_upgrade", takesOff, screen => screen.OpenEquipUpgrade(row.part - 1));
        Bind("btn_mix", merges, screen => screen.ShowMixUI(piece!));
        Get<KitButton>("btn_install").Look = isBetter ? ButtonLook.Go : ButtonLook.Plain;
    }

    private void Bind(string button, bool isShown, Action<EquipmentUI> act)
    {
        Get(button).SetActive(isShown);
        Get<Button>(button).AddClick(() =>
        {
            if (Screen is { isInstance: true } screen)
                act(screen);
            CloseSelf();
        });
    }

    private void ShowHeading()
    {
        Get<KitCell>("OutImage").Show(row.Rare, row.icon, BaseSlotInfo.DescribeLevel(piece?.Level ?? 0));
        Get<Text>("txt_name").Content = LangText.GetText(row.name);
        Get<Text>("txt_name").Color = ColorConst.GetColorByRare(row.Rare);
        Get<Text>("txt_lv").Content = DescribeLevel();
        Get<Text>("txt_rare").Content = $"{LangText.GetText("rare")}: <color={ColorConst.GetColorByRare(row.Rare)}>{LangText.GetText($"EquipRare_{row.Rare}")}</color>";
        Get<Text>("txt_part").Content = LangText.GetFormat("part", LangText.GetText($"partName{row.part}"));
        Get("TypeBG").SetActive(row.Suit is not null);
        Get("typeMark").SetActive(row.Suit is not null);
        if (row.Suit is { } suit)
            Get<Image>("typeMark").SetSpriteAuto($"liupai_{suit.equipType}");
    }

    private string DescribeLevel()
    {
        var (level, experience) = (piece?.Level ?? 0, piece?.curExp ?? 0);
        var words = $"{LangText.GetText("dengji")}: {level}/{row.Level}";
        if (level >= row.Level)
            return $"{words} ({LangText.GetText("maxLv")})";
        return FindLevelRow(level + 1) is { Exp: > 0 } next ? $"{words} ({Math.Clamp(experience * 100L / next.Exp, 0, 100)}%)" : words;
    }

    private EquipmentUpInfo? FindLevelRow(int level) => EquipmentUpInfo.Of(row.Rare, level);

    private void ShowBase()
    {
        var replaces = piece is { isEquip: false } && EquipmentControl.I.CurrentEquipment[row.part - 1] is not null;
        foreach (var property in row.BaseProperties)
        {
            if (property.Value <= 0)
                continue;
            var line = AddLine("propItem");
            line.SetAttribute(property.Key, property.Value);
            line.GetComponent<AttributeChange>()!.Show(property.Key, replaces ? EquipmentControl.I.GetGain(piece!, property.Key) : null);
        }
    }

    private void ShowLevelBonus()
    {
        var bonus = piece is { Level: >= 1 } ? piece.LevelRow : null;
        AddHeading("ExtraAttribute", bonus is not null);
        if (bonus is null)
            return;
        AddBonus(EquipmentEnum.Atk, bonus.Effect1 / 100);
        AddBonus(EquipmentEnum.HP, bonus.Effect2 / 100);
    }

    private void AddBonus(EquipmentEnum kind, int percent)
    {
        var amount = Array.Find(row.BaseProperties, property => property.Key == kind && property.Value > 0).Value;
        // A part gives only some attributes, and its level raises no others.
        if (amount > 0)
            AddLine("wordItem").SetAttrAttributeWithPercent(kind, percent, (int)Math.Ceiling(amount * percent / 100.0));
    }

    private void ShowBuff()
    {
        var buff = row.BuffID == 0 ? null : EquipmentBuffDictionary.GetParam(row.BuffID);
        AddHeading("BuffAttribute", buff is not null);
        if (buff is not null)
            AddLine("wordItem").SetAttributeWithoutBestFit(buff);
    }

    private void ShowSuit()
    {
        AddHeading("SuitPropAttribute", row.Suit is not null);
        if (row.Suit is not { } suit)
            return;
        var worn = EquipmentControl.I.GetSuitPropCount(suit.id);
        Get<Text>("Title").Content = $"{LangText.GetText(suit.propName)} <color=#8cff47>({worn}/{PiecesInSuit})</color>";
        AddSuitLine(PiecesForHalf, worn).SetAttributeWithPrefix(Prefix(PiecesForHalf), suit.propEffect2, decimals: 1, Better);
        var whole = AddSuitLine(PiecesInSuit, worn);
        if (suit.buffID != 0)
            whole.SetAttributeWithoutBestFitAndName(EquipmentBuffDictionary.GetParam(suit.buffID), Prefix(PiecesInSuit));
        else
            whole.SetAttributeWithPrefix(Prefix(PiecesInSuit), suit.propEffect4, decimals: 1, Better);
    }

    private static string Prefix(int pieces) => LangText.GetFormat("suitPropTip", pieces) + " ";

    private PropertiesShowItem AddSuitLine(int needed, int worn)
    {
        var line = AddLine("wordItem");
        line.text.Color = worn >= needed ? Met : NotMet;
        return line;
    }

    // Headings stand in the template, and come before the lines that are added after them.
    private void AddHeading(string name, bool isShown)
    {
        Get(name).SetActive(isShown);
        Get(name).Transform.MoveToLast();
    }

    private PropertiesShowItem AddLine(string template)
    {
        var line = Get(template).Clone(Get("PropPart").Transform);
        line.SetActive(true);
        return line.GetComponent<PropertiesShowItem>()!;
    }
}
