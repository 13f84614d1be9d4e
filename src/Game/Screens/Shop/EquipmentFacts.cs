/*
 * Lays out the details of one piece of equipment from top to bottom in the window it is given.
 * Show fills the heading and then the properties, the skill and the suit, in that order, because
 * they share a cursor, place, which the properties and the skill move down for what follows.
 * Alongside it they add up Height, so that is complete only after Show returns. Property rows and
 * the skill text are clones of a template line, while the skill and suit blocks already exist and
 * are moved or hidden.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Tells all that a piece of equipment gives, one thing below the other, and how much room that takes.</summary>
internal sealed class EquipmentFacts(UIObject window)
{
    private const float Gap = 60;
    private const float RowHeight = 16;
    private const float RowSpacing = 30;
    private const float SkillHeight = 180;
    private const float SuitSkillHeight = 110;
    private const float SuitHeight = 122;
    private const int HalfSuit = 2;
    private const int WholeSuit = 4;

    private static readonly Color Plain = Color.FromBytes(255, 162, 62);
    private static readonly Color Reached = Color.FromBytes(140, 255, 71);
    private static readonly Color Open = Color.FromBytes(146, 181, 213);

    // Where the next thing stands.
    private float place;

    /// <summary>Beyond the room that every window has.</summary>
    public float Height { get; private set; }

    // Chinese words always have room.
    private static bool MayShrink => LangModule.LangTypeStatic is not (ELangType.ZH_CN or ELangType.ZH_TW);

    /// <summary>
    /// Needs a new instance for each piece: Height only grows and the cloned lines stay, since
    /// nothing here resets them.
    /// </summary>
    public void Show(Equipment piece)
    {
        ShowHeading(piece);
        place = window.Get("BasicAttribute").RectTransform.AnchoredPosition.Y - Gap;
        // A property of zero or less gets neither a row nor any height.
        ShowProperties([.. piece.BaseProperties.Where(static property => property.Value > 0)]);
        ShowSkill(piece.BuffID);
        // An id of 0 means no suit. An id without a row in the table hides the block in the same
        // way.
        var suit = piece.suitPropID == 0 ? null : SuitPropDictionary.GetParam(piece.suitPropID);
        window.Get("SuitPropAttribute").SetActive(suit is not null);
        if (suit is not null)
            ShowSuit(suit);
    }

    private static void MoveTo(SceneObject part, float y) => part.RectTransform.AnchoredPosition = part.RectTransform.AnchoredPosition with { Y = y };

    private static void Write(SceneObject part, string words, Color color, float height = 0)
    {
        var text = part.Transform.Find("txt_val")!.GetComponent<Text>()!;
        (text.Content, text.Color) = (words, color);
        // Without a height, the part keeps the size and fit that it has in the window.
        if (height <= 0)
            return;
        text.RectTransform.Height = height;
        // This can only switch best fit off, never on, so a text that didn't shrink before still
        // doesn't.
        text.BestFit &= MayShrink;
    }

    private void ShowHeading(Equipment piece)
    {
        window.Get<Text>("txt_name").Content = LangText.GetText(piece.name);
        window.Get<Text>("txt_name").Color = ColorConst.GetColorByRare(piece.Rare);
        window.Get<Text>("txt_part").Content = LangText.GetFormat("part", LangText.GetText($"partName{piece.part}"));
        window.Get<KitCell>("OutImage").Show(piece.Rare, piece.icon, "");
        var school = piece.suitPropID == 0 ? null : SuitPropDictionary.GetParam(piece.suitPropID);
        window.Get("TypeBG").SetActive(school is not null);
        window.Get("typeMark").SetActive(school is not null);
        if (school is not null)
            window.Get<Image>("typeMark").SetSpriteAuto($"liupai_{school.equipType}");
    }

    private void ShowProperties(EquipmentProperties[] properties)
    {
        if (properties.Length == 0)
            return;
        foreach (var (row, property) in properties.Index())
        {
            // The first row stands at place itself and each later one 46 lower, so with three rows
            // place ends 92 below its start.
            place -= row == 0 ? 0 : RowHeight + RowSpacing;
            Write(AddLine(), property.ToString(plus: true), Plain);
        }

        // Three properties add 60 + 48 + 60 = 168.
        Height += Gap + RowHeight * properties.Length + RowSpacing * (properties.Length - 1);
    }

    private void ShowSkill(int id)
    {
        var skill = id == 0 ? null : EquipmentBuffDictionary.GetParam(id);
        window.Get("BuffAttribute").SetActive(skill is not null);
        // The gap is taken even without a skill, because the suit block is put at the same cursor.
        place -= Gap;
        if (skill is null)
            return;
        MoveTo(window.Get("BuffAttribute"), place);
        place -= Gap;
        Write(AddLine(), $"{LangText.GetText(skill.name)}\n<color=#dbeeff>{LangText.GetText(skill.des)}</color>", Plain, SkillHeight);
        place -= SkillHeight;
        Height += SkillHeight + RowSpacing + Gap;
    }

    private void ShowSuit(SuitProp suit)
    {
        var worn = EquipmentControl.I.GetSuitPropCount(suit.id);
        MoveTo(window.Get("SuitPropAttribute"), place);
        window.Get<Text>("Title").Content = $"{LangText.GetText(suit.propName)} <color=#8cff47>({worn}/{WholeSuit})</color>";
        Write(window.Get("prop2"), Describe(HalfSuit, suit.propEffect2.ToString(plus: true)), worn >= HalfSuit ? Reached : Open);
        // With a skill, the line for the whole suit shows its description and gets a taller text;
        // otherwise it lists the suit's properties.
        var skill = suit.buffID == 0 ? null : EquipmentBuffDictionary.GetParam(suit.buffID);
        var whole = Describe(WholeSuit, skill is null ? suit.propEffect4.ToString(plus: true) : LangText.GetText(skill.des));
        Write(window.Get("prop4"), whole, worn >= WholeSuit ? Reached : Open, skill is null ? 0 : SuitSkillHeight);
        Height += SuitHeight + (skill is null ? 0 : SuitSkillHeight);
    }

    private static string Describe(int pieces, string effect) => $"{LangText.GetFormat("suitPropTip", pieces)} {effect}";

    private SceneObject AddLine()
    {
        // Reads place, so the caller must move the cursor before it asks for a line.
        var line = window.Get("propItem").Clone(window.Get("PropPart").Transform);
        line.SetActive(true);
        MoveTo(line, place);
        return line;
    }
}
