using SkiaSharp;

namespace Pavik.Gallery;

/// <summary>Arranges pictures in rows, with their names under them. Pictures that don't fit into one file go into the next.</summary>
/// <param name="largest">The largest size of a picture on this sheet. Larger pictures are shrunk, smaller ones keep their size.</param>
internal sealed class Sheet(string title, SKSizeI largest)
{
    /// <summary>The size of a picture if six stand side by side.</summary>
    public static readonly SKSizeI TinyPictureSize = new(176, 313);

    /// <summary>The size of a picture that gives an overview.</summary>
    public static readonly SKSizeI SmallPictureSize = new(270, 480);

    /// <summary>The size of a picture that shows details.</summary>
    public static readonly SKSizeI LargePictureSize = new(540, 960);

    /// <summary>The size of a picture that fills a whole sheet.</summary>
    public static readonly SKSizeI FullPictureSize = new(FrameData.Width, FrameData.Height);

    // If a sheet were wider, most programs would shrink it on the screen, and its texts would be too small to read.
    private const int MaxRowWidth = 1152;
    private const int MaxHeight = 1620;

    private const int MinCellWidth = 120;
    private const int Gap = 12;

    private static readonly SKColor BackgroundColor = new(58, 62, 76);
    private static readonly SKPngEncoderOptions FastPngOptions = new(SKPngEncoderFilterFlags.Sub, zLibLevel: 2);
    private static readonly SKSamplingOptions SmoothSampling = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly List<List<Picture>> rows = [];

    private int RemainingWidth => rows.Count == 0 ? 0 : MaxRowWidth - Gap - rows[^1].Sum(GetCellWidth);

    /// <summary>Adds pictures that belong together, side by side if there is room.</summary>
    public void Add(IReadOnlyList<Picture> pictures)
    {
        if (RemainingWidth < pictures.Sum(GetCellWidth))
            rows.Add([]);
        foreach (var picture in pictures)
        {
            if (rows[^1].Count > 0 && RemainingWidth < GetCellWidth(picture))
                rows.Add([]);
            rows[^1].Add(picture);
        }
    }

    /// <summary>Writes the files and returns their names.</summary>
    public IEnumerable<string> Save(string folder)
    {
        var number = 1;
        for (var next = 0; next < rows.Count; number++)
        {
            var first = next;
            var height = Gap;
            do
                height += GetRowHeight(rows[next++]);
            while (next < rows.Count && height + GetRowHeight(rows[next]) <= MaxHeight);

            var file = Path.Combine(folder, number == 1 ? $"{title}.png" : $"{title}-{number}.png");
            DrawToFile(rows[first..next], height, file);
            yield return file;
        }
    }

    private int GetCellWidth(Picture picture) => Math.Max(MinCellWidth, GetScaledSize(picture).Width) + Gap;

    private int GetRowHeight(List<Picture> row) => row.Max(picture => GetScaledSize(picture).Height) + row.Max(picture => CreateCaption(picture).Height) + Gap;

    private Caption CreateCaption(Picture picture) => new(picture, GetCellWidth(picture) - Gap);

    private SKSizeI GetScaledSize(Picture picture)
    {
        var (width, height) = (picture.Texture.Width, picture.Texture.Height);
        var scale = Math.Min(1, Math.Min(largest.Width / (float)width, largest.Height / (float)height));
        return new SKSizeI((int)(width * scale), (int)(height * scale));
    }

    private void DrawToFile(List<List<Picture>> shown, int height, string file)
    {
        using var surface = SKSurface.Create(new SKImageInfo(shown.Max(row => row.Sum(GetCellWidth)) + Gap, height));
        surface.Canvas.Clear(BackgroundColor);
        var top = Gap;
        foreach (var row in shown)
        {
            var left = Gap;
            var bottom = top + row.Max(picture => GetScaledSize(picture).Height);
            foreach (var picture in row)
            {
                DrawPicture(surface.Canvas, picture, left + (GetCellWidth(picture) - Gap) / 2, bottom);
                left += GetCellWidth(picture);
            }

            top += GetRowHeight(row);
        }

        using var stream = File.Create(file);
        surface.PeekPixels().Encode(stream, FastPngOptions);
    }

    private void DrawPicture(SKCanvas canvas, Picture picture, int middle, int bottom)
    {
        var size = GetScaledSize(picture);
        var pixels = picture.Texture;
        using var image = SKImage.FromPixelCopy(new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Rgba8888, SKAlphaType.Premul), pixels.Pixels);
        canvas.DrawImage(image, SKRect.Create(middle - size.Width / 2, bottom - size.Height, size.Width, size.Height), SmoothSampling);
        CreateCaption(picture).Draw(canvas, middle, bottom);
    }
}
