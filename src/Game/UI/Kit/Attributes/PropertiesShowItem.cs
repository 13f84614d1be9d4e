namespace Proj_pavik;

/// <summary>One line in a list of attributes and skills: an attribute with its value and its latest gain, or a skill.</summary>
public sealed class PropertiesShowItem : Component
{
    private const int DecimalDigits = 1;

    public Text text = null!;

    /// <summary>The text with the value. If it is null, the value is written behind the name.</summary>
    public Text? text2;

    /// <summary>The text with the value if the line also shows a gain; <see cref="text2"/> then shows only the gain.</summary>
    public Text? text3;

    /// <summary>The icon of the attribute.</summary>
    public Image? Icon;

    public void SetColor(float r, float g, float b, float a) => text.Color = new Color(r, g, b, a);

    public void SetAttribute(EquipmentEnum kind, int value)
    {
        ShowIcon(kind);
        text.Content = text2 is null ? EquipmentProperties.ToString(kind, value, plus: false) : EquipmentProperties.EnumToStr(kind);
        text2?.Content = EquipmentProperties.GetValue(kind, value, DecimalDigits);
    }

    public void SetAttribute(EquipmentEnum kind, int value, int gain)
    {
        ShowIcon(kind);
        var name = EquipmentProperties.EnumToStr(kind);
        var shown = EquipmentProperties.GetValue(kind, value, DecimalDigits);
        var gained = EquipmentProperties.GetValue(kind, gain, DecimalDigits);
        if (text2 is not null && text3 is not null)
        {
            text.Content = name;
            text3.Content = shown;
            text2.Content = gained;
            return;
        }

        shown += $"<color=\"#6adb33\"> (+{gained})</color>";
        text.Content = text2 is null ? $"{name}  {shown}" : name;
        text2?.Content = shown;
    }

    public void SetAttributeWithPlus(EquipmentEnum kind, int value) => text.Content = EquipmentProperties.ToString(kind, value, plus: true);

    public void SetAttrAttributeWithPercent(EquipmentEnum kind, int percent, int amount)
        => text.Content = $"{EquipmentProperties.ToString(kind, percent, plus: true)}% (+{Utils_String.FormatWithSeparators(amount)})";

    /// <param name="colour">The colour of the value.</param>
    public void SetAttributeWithPrefix(string prefix, EquipmentProperties property, int decimals, string colour)
        => text.Content = prefix + EquipmentProperties.ToString(property, colour, decimals, plus: true);

    /// <summary>Shows that the attribute is still to be drawn at random.</summary>
    public void SetAttributeAsRandom() => text.Content = LangText.GetText("random");

    /// <summary>Shows a skill, and adapts the height of the line to its text.</summary>
    /// <returns>The height of the line.</returns>
    public float SetAttributeWithoutBestFit(EquipmentBuff buff) => ShowFullText($"{LangText.GetText(buff.name)}\n{LangText.GetText(buff.des)}");

    /// <summary>Shows the description of a skill without its name, and adapts the height of the line to the text.</summary>
    public float SetAttributeWithoutBestFitAndName(EquipmentBuff? buff, string prefix = "")
    {
        if (buff is not null)
            return ShowFullText(prefix + LangText.GetText(buff.des));
        Log.Error("buff 为空");
        return 0;
    }

    public void SetAsPreferSizeByTxtRec()
    {
        var words = text.RectTransform;
        words.Height = text.PreferredHeight;
        (SceneObject.RectTransform.Width, SceneObject.RectTransform.Height) = (words.Width, words.Height);
    }

    public Vector2 GetRecSize() => SceneObject.RectTransform.Rect.Size;

    private void ShowIcon(EquipmentEnum kind) => Icon?.SetSpriteAuto($"prop_{(int)kind}");

    private float ShowFullText(string content)
    {
        text.BestFit = false;
        text.Content = content;
        SetAsPreferSizeByTxtRec();
        return text.PreferredHeight;
    }
}
