/*
 * Writes four attribute totals and the progress of the worn suits into the texts and rows that the
 * scene supplies. UpdateProp is the entry point: it reads EquipmentControl anew on each call,
 * fills the four texts, and then gives the suits with the most pieces a row each. Nothing is
 * remembered between calls, so a change of equipment is seen here only after UpdateProp has run
 * again.
 */
namespace Proj_pavik;

/// <summary>Shows the attributes that all equipment gives together, and the suits of which the player wears the most pieces.</summary>
public sealed class EquipPropPartUI : Component
{
    private const int PiecesPerSuit = 4;

    private static readonly Color EquippedColor = Color.FromBytes(140, 255, 71);
    private static readonly Color UnequippedColor = Color.FromBytes(176, 208, 241);

    public Text atkTxt = null!;
    public Text hpTxt = null!;
    public Text dodgeTxt = null!;
    public Text reductionTxt = null!;

    /// <summary>The rows for the suits. Each row has the children "TypeIcon", "Des" and "Progress".</summary>
    public SceneObject[] propItems = [];

    private static EquipmentControl Equipment => EquipmentControl.I;

    public void UpdateProp()
    {
        ShowAttribute(atkTxt, EquipmentEnum.Atk);
        ShowAttribute(hpTxt, EquipmentEnum.HP);
        ShowAttribute(dodgeTxt, EquipmentEnum.DodgePer);
        ShowAttribute(reductionTxt, EquipmentEnum.DefensePer);
        PlayerPropertiesManager.Instance.ShowPowerChangeIfAny();
        ShowSuits();
    }

    private static void ShowAttribute(Text text, EquipmentEnum kind)
    {
        // The cast comes after the addition, so fractions of both parts count together: 10.6 and
        // 5.6 would give 16, not 15.
        var sum = (int)(Equipment.GetCurEquipProp(kind) + Equipment.GetSlotProps(kind));
        var value = EquipmentProperties.GetValue(kind, sum, digits: 1);
        text.Content = LangText.FormatNameAndValue(EquipmentProperties.EnumToStr(kind), $"<size=36><color=#8cff47>{value}</color></size>");
    }

    private static void ShowSuit(SceneObject row, int suitId, int count)
    {
        var suit = SuitPropDictionary.GetParam(suitId)!;
        // A fifth piece adds nothing to the display: a count of 5 is shown as 4/4 with a full bar.
        var shown = Math.Min(count, PiecesPerSuit);
        row.Transform.Find("TypeIcon")!.GetComponent<Image>()!.SetSpriteAuto($"suit_{suit.equipType}");
        // Without the cast to float, the integer division would leave the bar empty for one to
        // three pieces.
        row.Transform.Find("Progress")!.GetComponent<Image>()!.FillAmount = (float)shown / PiecesPerSuit;
        var words = row.Transform.Find("Des")!.GetComponent<Text>()!;
        words.Content = $"{LangText.GetText(suit.propName)} {shown}/{PiecesPerSuit}";
        words.Color = shown > 0 ? EquippedColor : UnequippedColor;
    }

    private void ShowSuits()
    {
        // Take keeps the array no longer than the rows. With three suits and five rows, the last
        // two rows are hidden below.
        var suits = Equipment.SuitPropDic.OrderByDescending(static suit => suit.Value).Take(propItems.Length).ToArray();
        for (var i = 0; i < propItems.Length; i++)
        {
            propItems[i].SetActive(i < suits.Length);
            if (i < suits.Length)
                ShowSuit(propItems[i], suits[i].Key, suits[i].Value);
        }
    }
}
