namespace Pavik.Engine;

/// <summary>The looks of all controls of <see cref="Gui"/>; change one with a "with" expression.</summary>
public sealed record GuiSkin
{
    public static readonly GuiSkin Usual = new();

    public GuiStyle Label { get; init; } = GuiStyle.Label;

    public GuiStyle Box { get; init; } = GuiStyle.Box;

    public GuiStyle Button { get; init; } = GuiStyle.Button;

    public GuiStyle Toggle { get; init; } = GuiStyle.Button;

    public GuiStyle Window { get; init; } = GuiStyle.Box;

    public GuiStyle TextField { get; init; } = GuiStyle.Box;

    /// <summary>The groove of sliders and scroll bars.</summary>
    public GuiStyle Groove { get; init; } = GuiStyle.Box;

    /// <summary>What is dragged in a groove.</summary>
    public GuiStyle Thumb { get; init; } = GuiStyle.Button;

    /// <summary>0 hides it.</summary>
    public float VerticalBarWidth { get; init; } = 30;

    /// <summary>0 hides it.</summary>
    public float HorizontalBarHeight { get; init; } = 30;
}
