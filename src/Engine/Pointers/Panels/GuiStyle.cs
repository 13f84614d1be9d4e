namespace Pavik.Engine;

/// <summary>How a control of <see cref="Gui"/> looks; change one with a "with" expression.</summary>
public sealed record GuiStyle
{
    public static readonly GuiStyle Label = new();

    public static readonly GuiStyle Box = new()
    {
        Background = new Color(0.1f, 0.12f, 0.15f, 0.96f),
        Padding = new(12, 10),
    };

    public static readonly GuiStyle Button = new()
    {
        Text = new TextFormat { IsRich = true, Alignment = Alignment.MiddleCenter },
        Background = new Color(0.19f, 0.23f, 0.28f),
        PressedBackground = new Color(0.1f, 0.44f, 0.69f),
        Padding = new(14, 8),
        Margin = 2,
        Clips = true,
    };

    public TextFormat Text { get; init; } = new() { IsRich = true, Wraps = true };

    public Color TextColor { get; init; } = Color.White;

    /// <summary>Behind it all, or the tint of the picture there.</summary>
    public Color Background { get; init; } = Color.Clear;

    /// <summary>Pressed, and for toggles and choices also switched on.</summary>
    public Color PressedBackground { get; init; } = Color.Clear;

    /// <summary>Stretched over the area, but for its border; none fills it with colour alone.</summary>
    public Sprite? Picture { get; init; }

    public Sprite? PressedPicture { get; init; }

    /// <summary>Room between the edge and the content: at the sides, and above and below.</summary>
    public Vector2 Padding { get; init; }

    /// <summary>Room around the control in rows and columns.</summary>
    public float Margin { get; init; }

    /// <summary>The height that it has wherever it is laid out; 0 takes what its content needs.</summary>
    public float Height { get; init; }

    /// <summary>Cuts off what does not fit, instead of letting it run over the edge.</summary>
    public bool Clips { get; init; }
}
