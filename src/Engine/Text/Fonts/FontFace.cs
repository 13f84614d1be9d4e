using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pavik.Engine;

/// <summary>One typeface in one style. If the system has no bold or italic version of it, this class makes one from the upright letters.</summary>
internal sealed class FontFace
{
    private const int MinBoldWeight = (int)SKFontStyleWeight.SemiBold;
    private const float ItalicSkew = -0.2f;

    private const string WidthSampleText = "The quick brown fox jumps over the lazy dog 0123456789";

    private readonly SKFont font;
    private readonly KerningTable kerningTable;
    private readonly Dictionary<int, float> kerningByPair = [];

    public FontFace(int number, SKTypeface typeface, TextStyle style, float letterWidth)
    {
        Id = number;
        kerningTable = new KerningTable(typeface);
        // One pixel for each unit of the font's design, and no hinting, so that the measured sizes can be scaled to every font size.
        font = new SKFont(typeface, Math.Max(1, typeface.UnitsPerEm))
        {
            Hinting = SKFontHinting.None,
            LinearMetrics = true,
            Subpixel = true,
            Embolden = style.HasFlag(TextStyle.Bold) && typeface.FontWeight < MinBoldWeight,
            SkewX = style.HasFlag(TextStyle.Italic) && typeface.FontSlant == SKFontStyleSlant.Upright ? ItalicSkew : 0,
        };
        if (letterWidth > 0 && font.ContainsGlyphs(WidthSampleText))
            font.ScaleX = Math.Min(1, letterWidth * WidthSampleText.Length * font.Size / font.MeasureText(WidthSampleText));
    }

    /// <summary>The number of this face, a part of the key by which <see cref="GlyphAtlas"/> finds drawn glyphs.</summary>
    public int Id { get; }

    public float UnitsPerEm => font.Size;

    /// <summary>Finds the glyph of a character. False when the face lacks the character; the glyph is then the face's sign for unknown characters.</summary>
    public bool TryFindGlyph(int codePoint, out Glyph glyph)
    {
        var index = font.GetGlyph(codePoint);
        Span<float> advance = [0];
        Span<SKRect> box = [default];
        font.GetGlyphWidths([index], advance, box);
        var scale = 1 / UnitsPerEm;
        var outline = new Rect(box[0].Left * scale, -box[0].Bottom * scale, box[0].Width * scale, box[0].Height * scale);
        glyph = new Glyph(this, index, advance[0] * scale, outline);
        return index != 0;
    }

    /// <summary>By how much the right glyph moves towards (negative) or away from the left one, in shares of the font size.</summary>
    public float FindKerning(ushort left, ushort right)
    {
        ref var distance = ref CollectionsMarshal.GetValueRefOrAddDefault(kerningByPair, left << 16 | right, out var isKnown);
        if (!isKnown)
            distance = kerningTable.FindAdvanceAdjustment(left, right) * font.ScaleX / UnitsPerEm;
        return distance;
    }

    /// <summary>The outline of a glyph in units of the font's design, from the glyph's origin on the baseline, y down.</summary>
    public SKPath GetGlyphOutline(ushort index) => font.GetGlyphPath(index);
}
