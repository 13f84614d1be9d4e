namespace Pavik.Engine;

/// <summary>The looks of all controls of <see cref="Gui"/>; change one with a "with" expression.</summary>
public sealed record GuiSkin
{
    public static readonly GuiSkin Default = new();

    public GuiStyle Label { get; init; } = GuiStyle.Label;

    public GuiStyle Box { get; init; } = GuiStyle.Box;

    public GuiStyle Button { get; init; } = GuiStyle.Button;

    public GuiStyle Toggle { get; init; } = GuiStyle.Button;

    public GuiStyle Window { get; init; } = GuiStyle.Box with
    {
        BackgroundColor = new Color(0.05f, 0.06f, 0.08f, 0.94f),
        TextFormat = new TextFormat { FontSize = 24, IsRichText = true, Alignment = Alignment.MiddleCenter },
        TextColor = new Color(0.6f, 0.68f, 0.77f),
        Padding = new(8),
    };

    public GuiStyle TextField { get; init; } = GuiStyle.Box with
    {
        BackgroundColor = new Color(0.02f, 0.025f, 0.035f),
        PressedBackgroundColor = new Color(0.04f, 0.13f, 0.2f),
        Margin = 2,
    };

    /// <summary>The groove of sliders and scroll bars.</summary>
    public GuiStyle SliderGroove { get; init; } = new() { BackgroundColor = new Color(0.02f, 0.025f, 0.035f), Margin = 2 };

    /// <summary>The thumb that is dragged in a groove.</summary>
    public GuiStyle SliderThumb { get; init; } = GuiStyle.Button with { BackgroundColor = new Color(0.3f, 0.36f, 0.44f), Padding = new(4) };

    /// <summary>The width of vertical scroll bars; 0 hides them.</summary>
    public float VerticalScrollBarWidth { get; init; } = 30;

    /// <summary>The height of horizontal scroll bars; 0 hides them.</summary>
    public float HorizontalScrollBarHeight { get; init; } = 30;
}
