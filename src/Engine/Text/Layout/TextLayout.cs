using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>A text set into an area: where its lines and characters stand. Arranging the same text in the same area again takes no time.</summary>
public sealed class TextLayout
{
    // Fixed shares of the font size instead of each font's own, so that heights are the same on every system.
    private const float LineHeightFactor = 1.2f;

    // Puts the middle of capitals, figures and ideographs into the middle of their line.
    private const float LetterMiddleHeightFactor = 0.37f;

    // Makes up for rounding errors, so that a text always fits into the size that was measured for it.
    private const float RoundingTolerance = 0.5f;

    private readonly TextLetters letters = new();
    private readonly List<TextLine> lines = [];
    private CharacterPlacement[] characterPlacements = new CharacterPlacement[1];
    private string? content;
    private TextFormat format;
    private GlyphFinder? glyphFinder;
    private Rect area;
    private int placedCharacterCount;
    private bool areLinesPlaced;

    /// <summary>The font size that was set, or the one with which the text fits into the area.</summary>
    public int FontSize { get; private set; }

    /// <summary>Whether the area is too narrow for one of the words, which then goes on in the next line.</summary>
    public bool CutsWord { get; private set; }

    /// <summary>The lines that are shown: at least one, also for an empty text.</summary>
    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);

    /// <summary>The characters of the text without its tags, and one more for the cursor behind the end.</summary>
    public ReadOnlySpan<CharacterPlacement> CharacterPlacements => characterPlacements.AsSpan(0, placedCharacterCount + 1);

    private float WrapWidth => format.Wraps ? area.Width : float.PositiveInfinity;

    /// <summary>Places the text in the area, in whose space all positions are given.</summary>
    public void Arrange(string text, in TextFormat textFormat, Rect textArea)
    {
        UpdateLetters(text, textFormat);
        if (areLinesPlaced && area == textArea)
            return;
        area = textArea;
        areLinesPlaced = true;
        FontSize = format.MaxFittedFontSize > 0 ? FindFittingFontSize() : Math.Max(1, format.FontSize);
        PlaceLines();
    }

    /// <summary>The size of the text with the font size that was set, if its lines are wrapped at this width.</summary>
    public Vector2 Measure(string text, in TextFormat textFormat, float mostWidth = float.PositiveInfinity)
    {
        UpdateLetters(text, textFormat);
        return MeasureAtFontSize(Math.Max(1, format.FontSize), mostWidth, out _);
    }

    /// <summary>Finds the character before which to put a cursor for this point.</summary>
    public int FindCursorIndex(Vector2 point)
    {
        var at = 0;
        while (at < lines.Count - 1 && point.Y < lines[at].Top - lines[at].Height)
            at++;
        var line = lines[at];
        // In all lines but the last, the place behind the last character already belongs to the next line, so no cursor can stand there.
        var last = at < lines.Count - 1 ? line.EndIndex - 1 : line.EndIndex;
        var index = line.FirstIndex;
        while (index < last && point.X > characterPlacements[index].CursorPosition.X + characterPlacements[index].Width / 2)
            index++;
        return index;
    }

    /// <summary>Adds a quad for each visible character in reading order; blanks add none.</summary>
    public void AddGlyphsTo(UiMesh mesh, Color color)
    {
        var usedBands = 0u;
        AddGlyphsTo(mesh, color, sharpness: 1, ref usedBands);
    }

    /// <param name="sharpness">Pixels of the atlas for each unit of the layout.</param>
    /// <param name="usedBands">Gathers the parts of the atlas that the quads show.</param>
    /// <param name="colors">Replaces the text's own colour and those of its tags; if this is null, all colours stay as they are.</param>
    internal void AddGlyphsTo(UiMesh mesh, Color color, float sharpness, ref uint usedBands, TextColors? colors = null)
    {
        var atlas = Runtime.Current.TextSystem.Atlas;
        var plain = GetDisplayedRgba(color.PackedRgba, colors);
        uint? tag = null;
        var shown = plain;
        mesh.ReserveCorners(letters.All.Length * 4);
        foreach (var line in lines)
        {
            for (var i = line.FirstIndex; i < line.EndIndex; i++)
            {
                ref readonly var letter = ref letters.All[i];
                if (letter.Glyph is not { Bounds.Width: > 0 } glyph)
                    continue;
                if (letter.Color != tag)
                {
                    tag = letter.Color;
                    shown = tag is { } named ? PackedColor.MultiplyAlpha(GetDisplayedRgba(named, colors), plain) : plain;
                }

                var size = FontSize * letter.SizeFactor;
                var drawnSize = GlyphAtlas.GetAtlasFontSize(size * sharpness);
                var image = atlas.FindOrPlaceGlyph(glyph, drawnSize, ref usedBands);
                var scale = size / drawnSize;
                var corner = ToWholePixels(new Vector2(characterPlacements[i].CursorPosition.X, line.Baseline), sharpness) + image.AreaAroundOrigin.Min * scale;
                var box = new Rect(corner.X, corner.Y, image.AreaAroundOrigin.Width * scale, image.AreaAroundOrigin.Height * scale);
                mesh.AddQuad(box, image.UvMin, image.UvMax, shown);
            }
        }
    }

    private static uint GetDisplayedRgba(uint color, TextColors? colors) => colors?.GetDisplayedRgba(color) ?? color;

    /// <summary>Rounds a point to whole pixels; otherwise the letters would be blurred where the picture is shown at its own size.</summary>
    private static Vector2 ToWholePixels(Vector2 point, float sharpness)
        => new(MathF.Round(point.X * sharpness) / sharpness, MathF.Round(point.Y * sharpness) / sharpness);

    private void UpdateLetters(string text, in TextFormat textFormat)
    {
        var finder = Runtime.Current.TextSystem.GetGlyphFinder(textFormat.Font);
        if (ReferenceEquals(finder, glyphFinder) && text == content && textFormat == format)
            return;
        content = text;
        format = textFormat;
        glyphFinder = finder;
        areLinesPlaced = false;
        letters.ParseText(text, format, finder);
    }

    /// <summary>Finds the largest size at which nothing runs over the area and no word is cut, or else the smallest one allowed.</summary>
    private int FindFittingFontSize()
    {
        var fits = Math.Max(1, Math.Min(format.MinFittedFontSize, format.MaxFittedFontSize));
        var tooLarge = format.MaxFittedFontSize + 1;
        var wrapWidth = format.PrefersOneLine && MeasureAtFontSize(fits, float.PositiveInfinity, out _).X <= area.Width ? float.PositiveInfinity : WrapWidth;
        while (tooLarge - fits > 1)
        {
            var middle = (fits + tooLarge) / 2;
            var needed = MeasureAtFontSize(middle, wrapWidth, out var cutsWord);
            if (!cutsWord && needed.X <= area.Width + RoundingTolerance && needed.Y <= area.Height + RoundingTolerance)
                fits = middle;
            else
                tooLarge = middle;
        }

        return fits;
    }

    private Vector2 MeasureAtFontSize(int size, float mostWidth, out bool cutsWord)
    {
        cutsWord = false;
        var needed = Vector2.Zero;
        foreach (var line in new LineBreaker(letters.All, mostWidth / size))
        {
            needed = new Vector2(Math.Max(needed.X, line.Width * size), needed.Y + GetLineHeight(line, size));
            cutsWord |= line.CutsWord;
        }

        return needed;
    }

    private float GetLineHeight(in MeasuredLine line, int size) => line.MaxSizeFactor * size * LineHeightFactor * format.LineSpacing;

    private void PlaceLines()
    {
        placedCharacterCount = letters.All.Length;
        if (characterPlacements.Length <= placedCharacterCount)
            characterPlacements = new CharacterPlacement[placedCharacterCount + 1];
        lines.Clear();
        CutsWord = false;
        var shownHeight = 0f;
        var shownLines = 0;
        foreach (var line in new LineBreaker(letters.All, WrapWidth / FontSize))
        {
            var height = GetLineHeight(line, FontSize);
            CutsWord |= line.CutsWord;
            // The first line is always shown, even if the area is too low for it.
            if (!format.Truncates || lines.Count == 0 || (shownLines == lines.Count && shownHeight + height <= area.Height + RoundingTolerance))
            {
                shownHeight += height;
                shownLines++;
            }

            var middle = -height / 2 - LetterMiddleHeightFactor * line.MaxSizeFactor * FontSize;
            lines.Add(new TextLine(line.FirstIndex, line.EndIndex, 0, height, middle, line.Width * FontSize));
        }

        var top = area.MaxY - (area.Height - shownHeight) * format.Alignment.GetTopSpaceRatio();
        foreach (ref var line in CollectionsMarshal.AsSpan(lines))
        {
            line = line with { Top = top, Baseline = top + line.Baseline };
            PlaceCharacters(line);
            top -= line.Height;
        }

        // Lines that do not fit are removed, but their characters keep their places, so that a cursor can stand there.
        lines.RemoveRange(shownLines, lines.Count - shownLines);
    }

    private void PlaceCharacters(in TextLine line)
    {
        var x = area.X + (area.Width - line.Width) * format.Alignment.GetLeftSpaceRatio();
        for (var i = line.FirstIndex; i < line.EndIndex; i++)
        {
            var width = letters.All[i].Advance * FontSize;
            characterPlacements[i] = new CharacterPlacement(new Vector2(x, line.Top), width);
            x += width;
        }

        characterPlacements[line.EndIndex] = new CharacterPlacement(new Vector2(x, line.Top), 0);
    }
}
