namespace Pavik.Engine;

/// <summary>How a control of <see cref="Gui"/> looks; change one with a "with" expression.</summary>
public sealed record GuiStyle
{
    public static readonly GuiStyle Label = new();

    public static readonly GuiStyle Box = new()
    {
        BackgroundColor = new Color(0.1f, 0.12f, 0.15f, 0.96f),
        Padding = new(12, 10),
    };

    public static readonly GuiStyle Button = new()
    {
        TextFormat = new TextFormat { IsRichText = true, Alignment = Alignment.MiddleCenter },
        BackgroundColor = new Color(0.19f, 0.23f, 0.28f),
        PressedBackgroundColor = new Color(0.1f, 0.44f, 0.69f),
        Padding = new(14, 8),
        Margin = 2,
        ClipsContent = true,
    };

    public TextFormat TextFormat { get; init; } = new() { IsRichText = true, Wraps = true };

    public Color TextColor { get; init; } = Color.White;

    /// <summary>The colour behind the content, or the tint of the picture there.</summary>
    public Color BackgroundColor { get; init; } = Color.Transparent;

    /// <summary>The background of a pressed control; for toggles and choices, also of one that is switched on.</summary>
    public Color PressedBackgroundColor { get; init; } = Color.Transparent;

    /// <summary>A picture that is stretched over the area, except for its border; without one, the area has only the colour.</summary>
    public Sprite? BackgroundSprite { get; init; }

    public Sprite? PressedBackgroundSprite { get; init; }

    /// <summary>Room between the edge and the content: at the sides, and above and below.</summary>
    public Vector2 Padding { get; init; }

    /// <summary>Room around the control in rows and columns.</summary>
    public float Margin { get; init; }

    /// <summary>The height of the control in rows and columns; 0 gives it what its content needs.</summary>
    public float Height { get; init; }

    /// <summary>Whether what does not fit is cut off, instead of running over the edge.</summary>
    public bool ClipsContent { get; init; }
}
