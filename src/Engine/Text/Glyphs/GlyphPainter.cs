/*
 * Rasterises one glyph's outline into the top left of a reused bitmap, then copies that coverage
 * into the cell's place in the texture's pixels; GlyphBand.UploadChanges hands them on afterwards.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Pavik.Engine;

/// <summary>Draws single glyphs into a texture, white with their coverage as alpha. Each thread needs its own.</summary>
internal sealed class GlyphPainter
{
    private readonly SKBitmap bitmap;
    private readonly SKCanvas canvas;
    private readonly SKPaint paint = new() { IsAntialias = true, Color = SKColors.White };

    public GlyphPainter(int mostWidth, int mostHeight)
    {
        bitmap = new SKBitmap(new SKImageInfo(mostWidth, mostHeight, SKColorType.Alpha8, SKAlphaType.Premul));
        canvas = new SKCanvas(bitmap);
    }

    public void Draw(in GlyphCell cell, Texture texture)
    {
        canvas.Save();
        // The clip limits both clearing and drawing to the cell's size, so leftovers of the
        // previous glyph vanish without wiping the whole bitmap.
        canvas.ClipRect(new SKRect(0, 0, cell.Width, cell.Height));
        canvas.Clear();
        canvas.Translate(cell.GlyphOrigin.X, cell.GlyphOrigin.Y);
        canvas.Scale(cell.FontSize / cell.Glyph.Face.UnitsPerEm);
        using var outline = cell.Glyph.Face.GetGlyphOutline(cell.Glyph.Index);
        canvas.DrawPath(outline, paint);
        canvas.Restore();

        var coverage = bitmap.GetPixelSpan();
        var pixels = MemoryMarshal.Cast<byte, uint>(texture.Pixels);
        for (var row = 0; row < cell.Height; row++)
        {
            // Bitmap rows may be padded, so they are stepped by RowBytes, not by width.
            var from = coverage.Slice(row * bitmap.RowBytes, cell.Width);
            var to = pixels.Slice((cell.Y + row) * texture.Width + cell.X, cell.Width);
            // Repeats the coverage in all four bytes: 0x80 becomes 0x80808080, white premultiplied
            // by its alpha.
            for (var i = 0; i < to.Length; i++)
                to[i] = from[i] * 0x01010101u;
        }
    }
}
