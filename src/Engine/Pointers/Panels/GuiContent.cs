namespace Pavik.Engine;

/// <summary>What a control of <see cref="Gui"/> shows: a text, an icon (left of the text if there is one), and a tooltip.</summary>
public readonly record struct GuiContent(string Text, Sprite? Icon = null, string Tooltip = "")
{
    public static implicit operator GuiContent(string text) => new(text);
}
