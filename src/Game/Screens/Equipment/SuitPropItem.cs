namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows a suit of equipment: how many of its pieces the player wears, and what the suit gives for two and for four pieces.</summary>
public sealed class SuitPropItem : BaseItem
{
    private const int HalfSuitPieceCount = 2;
    private const int FullSuitPieceCount = 4;

    // Where the texts begin, below the pieces, and the room below the texts.
    private const float TextsTop = 234;
    private const float HeightBelowTexts = 24;

    private const string ValueColor = "#ffa23e";

    private static readonly Color MetColor = Color.FromBytes(0x8C, 0xFF, 0x47);
    private static readonly Color UnmetColor = Color.FromBytes(0x92, 0xB5, 0xD5);

    public void InitSuitPropItem(SuitProp? suit, int count)
    {
        gameObject.SetActive(suit is not null);
        if (suit is null)
            return;
        Get<Text>("suitTitle").Content = $"{LangText.GetText(suit.propName)}  <color=#8cff47>({count}/{FullSuitPieceCount})</color>";
        ShowPieces(suit);
        var halfSuitText = EquipmentProperties.ToString(suit.propEffect2, ValueColor, digits: 1, plus: true);
        var first = ShowLine("Prop1Val", TextsTop, count >= HalfSuitPieceCount, HalfSuitPieceCount, halfSuitText);
        var second = ShowLine("Prop2Val", TextsTop + first, count >= FullSuitPieceCount, FullSuitPieceCount, DescribeFullSuit(suit));
        rectTransform.Height = TextsTop + first + second + HeightBelowTexts;
    }

    // A piece that is not worn is shown as a shadow.
    private void ShowPieces(SuitProp suit)
    {
        var pieces = EquipSuitDictionary.GetParam(suit.id)?.suitIDArr ?? [];
        Cells<KitCell>("Pieces").Show(pieces.Select(EquipmentDictionary.GetParam).OfType<Equipment>(), static (cell, piece) =>
        {
            var isWorn = EquipmentControl.I.CurrentEquipment.Any(worn => worn?.equipment.id == piece.id);
            cell.Show(isWorn ? piece.Rare : 0, piece.icon, "");
            cell.ShowsIconAsShadow = !isWorn;
        });
    }

    private static string DescribeFullSuit(SuitProp suit)
        => EquipmentBuffDictionary.GetParam(suit.buffID) is { } skill ? LangText.GetText(skill.des) : suit.propEffect4.ToString(plus: true);

    /// <returns>The height of the line.</returns>
    private float ShowLine(string line, float top, bool isMet, int pieces, string gives)
    {
        var text = Get<Text>(line);
        text.Color = isMet ? MetColor : UnmetColor;
        text.Content = $"{LangText.GetFormat("suitPropTip", pieces)} {gives}";
        text.RectTransform.AnchoredPosition = new Vector2(text.RectTransform.AnchoredPosition.X, -top);
        var height = text.PreferredHeight;
        text.RectTransform.Height = height;
        return height;
    }
}
