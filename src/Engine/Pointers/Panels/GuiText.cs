namespace Pavik.Engine;

/// <summary>A text on a panel, measured and made into letters only when it has changed.</summary>
internal sealed class GuiText
{
    private readonly TextLayout layout = new();
    private readonly UiMesh mesh = new();

    private string measuredText = "";
    private TextFormat measuredFormat;
    private Vector2 unwrappedSize;
    private float wrappedWidth = -1;
    private float wrappedHeight;

    private string displayedText = "";
    private TextFormat displayedFormat;
    private Color color;
    private Vector2 availableSize;
    private float atlasPixelsPerUnit;
    private uint usedBandMask;
    private bool isMeshStale = true;

    public ReadOnlySpan<UiVertex> MeshCorners => mesh.Corners;

    /// <summary>The letters as they were shown last, from the upper left of the text's room, y up.</summary>
    public TextLayout Layout => layout;

    /// <summary>The size of the text if its lines are not wrapped.</summary>
    public Vector2 MeasureUnwrapped(string text, in TextFormat format)
    {
        if (measuredFormat.FontSize > 0 && text == measuredText && format == measuredFormat)
            return unwrappedSize;
        measuredText = text;
        measuredFormat = format;
        wrappedWidth = -1;
        unwrappedSize = layout.Measure(text, format);
        return unwrappedSize;
    }

    public float MeasureHeight(string text, in TextFormat format, float width)
    {
        var line = MeasureUnwrapped(text, format);
        if (!format.Wraps || line.X <= width)
            return line.Y;
        if (wrappedWidth != width)
        {
            wrappedHeight = layout.Measure(text, format, width).Y;
            wrappedWidth = width;
        }

        return wrappedHeight;
    }

    /// <summary>Brings the letters up to date and returns the parts of the glyph atlas that they show.</summary>
    public uint PrepareMesh(string text, in TextFormat format, Color textColor, Vector2 textRoom, float pixelsPerUnit)
    {
        if (!isMeshStale && text == displayedText && format == displayedFormat
            && (textColor, textRoom, pixelsPerUnit) == (color, availableSize, atlasPixelsPerUnit))
            return usedBandMask;
        displayedText = text;
        displayedFormat = format;
        color = textColor;
        availableSize = textRoom;
        atlasPixelsPerUnit = pixelsPerUnit;
        isMeshStale = false;
        usedBandMask = 0;
        mesh.Clear();
        layout.Arrange(text, format, new Rect(0, -availableSize.Y, availableSize.X, availableSize.Y));
        layout.AddGlyphsTo(mesh, color, atlasPixelsPerUnit, ref usedBandMask);
        return usedBandMask;
    }

    public void InvalidateGlyphs() => isMeshStale = true;
}
