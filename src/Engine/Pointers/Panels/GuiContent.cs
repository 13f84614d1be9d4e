namespace Pavik.Engine;

/// <summary>What a control of <see cref="Gui"/> shows: a text, an icon left of it or alone, and a sentence for a mouse that rests on it.</summary>
public readonly record struct GuiContent(string Text, Sprite? Icon = null, string Hint = "")
{
    public static implicit operator GuiContent(string text) => new(text);
}
