namespace Pavik.Engine;

/// <summary>How a control of <see cref="Gui"/> looks; change one with a "with" expression.</summary>
public sealed record GuiStyle
{
    public static readonly GuiStyle Label = new();

    public static readonly GuiStyle Box = new()
    {
        Background = new Color(0.05f, 0.07f, 0.1f, 0.8f),
        Padding = 12,
    };

    public static readonly GuiStyle Button = new()
    {
        Text = new TextFormat { IsRich = true, Alignment = Alignment.MiddleCenter },
        Background = new Color(0.22f, 0.27f, 0.34f, 0.95f),
        PressedBackground = new Color(0.13f, 0.45f, 0.7f),
        Padding = 8,
    };

    public TextFormat Text { get; init; } = new() { IsRich = true, Wraps = true };

    public Color TextColor { get; init; } = Color.White;

    public Color Background { get; init; } = Color.Clear;

    public Color PressedBackground { get; init; } = Color.Clear;

    /// <summary>Room between the edge and the text.</summary>
    public float Padding { get; init; }
}
