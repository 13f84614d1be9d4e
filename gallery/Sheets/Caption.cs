/*
 * Lays out and draws the text under a picture. The constructor fixes all lines and their colours,
 * so Height is known before anything is drawn and a sheet can reserve the room. Name and detail
 * are squeezed to the width when drawn, while faults are wrapped beforehand.
 */
using SkiaSharp;

namespace Pavik.Gallery;

/// <summary>The text under a picture: two lines, which are never wrapped, and then the faults that were found.</summary>
internal sealed class Caption
{
    private const int LineHeight = 18;
    private const int FontSize = 15;

    // The most faults that a caption lists. The console prints all of them.
    private const int MaxErrors = 6;

    private readonly int width;
    private readonly List<(string Text, SKColor Color)> lines;

    public Caption(Picture picture, int width)
    {
        this.width = width;
        // With nine faults, six are listed and the seventh entry reads "… and 3 more".
        var faults = picture.Errors.Count <= MaxErrors
            ? picture.Errors
            : [.. picture.Errors.Take(MaxErrors), $"… and {picture.Errors.Count - MaxErrors} more"];
        lines =
        [
            (picture.Name, SKColors.White),
            (picture.Detail, SKColors.LightSteelBlue),
            .. faults.SelectMany(Wrap).Select(static line => (line, SKColors.Salmon)),
        ];
    }

    public int Height => lines.Count * LineHeight;

    public void Draw(SKCanvas canvas, int middle, int top)
    {
        foreach (var (text, color) in lines)
        {
            using var font = CreateFont(text);
            using var paint = new SKPaint { Color = color, IsAntialias = true };
            // Narrows the letters only if the text is too wide: 240 units in a width of 120 give
            // 0.5. The inner Max avoids dividing by zero for an empty detail.
            font.ScaleX = Math.Min(1, width / Math.Max(1, font.MeasureText(text)));
            // DrawText takes the baseline, so the step down comes before drawing.
            top += LineHeight;
            canvas.DrawText(text, middle, top, SKTextAlign.Center, font, paint);
        }
    }

    // The system's default font may have no Chinese letters.
    private static SKFont CreateFont(string text)
    {
        var font = new SKFont(SKTypeface.Default, FontSize) { Subpixel = true, LinearMetrics = true };
        // Only the first missing letter picks the replacement typeface, which then serves the
        // whole text.
        var foreign = text.FirstOrDefault(character => !font.ContainsGlyph(character));
        if (foreign != default)
            font.Typeface = SKFontManager.Default.MatchCharacter(foreign) ?? font.Typeface;
        return font;
    }

    private IEnumerable<string> Wrap(string text)
    {
        text = text.ReplaceLineEndings(" ");
        using var font = CreateFont(text);
        var fitting = font.BreakText(text, width);
        // If not even one character fits, the loop ends and the rest is returned whole, for Draw
        // to squeeze.
        while (fitting < text.Length && fitting > 0)
        {
            // The search starts at the first character that no longer fits, so a space right there
            // still lets the whole piece stay. Without a space the word itself is cut.
            var space = text.LastIndexOf(' ', fitting);
            var end = space > 0 ? space : fitting;
            yield return text[..end];
            text = text[end..].TrimStart();
            fitting = font.BreakText(text, width);
        }

        yield return text;
    }
}
