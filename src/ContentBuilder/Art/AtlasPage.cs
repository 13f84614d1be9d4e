namespace Pavik.ContentBuilder;

/// <summary>Packs pictures on one texture of an atlas. Each picture is placed as high as possible below those that are already there.</summary>
internal sealed class AtlasPage
{
    /// <summary>The longest possible side of a picture.</summary>
    public const int MaxPictureSize = MaxPageSize - 2 * Margin;

    private const int MaxPageSize = 2048;

    // The widths that are tried for a page with a few large pictures.
    private static readonly int[] CandidateWidths = [1024 + 2 * Margin, 1280, 1536, 1792, MaxPageSize];

    // Each picture's edge pixels are repeated around it, so that neighbouring pictures do not bleed in, not even in mipmaps.
    private const int Margin = 4;

    // For each column of pixels, how far down the page is filled.
    private readonly int[] skyline;
    private readonly List<(Picture Picture, int X, int Y)> placedPictures = [];

    private AtlasPage(int width) => skyline = new int[width];

    /// <summary>Places all pictures on pages, beginning with the tallest picture. A page is only added if a picture does not fit on those before.</summary>
    public static List<Picture> Pack(IReadOnlyList<Picture> pictures, out (int Page, int X, int Y)[] places) => Pack(pictures, MaxPageSize, out places);

    /// <summary>Places a few large pictures on pages. It tries several widths for the pages, and uses the width with the least empty space.</summary>
    public static List<Picture> PackTightly(IReadOnlyList<Picture> pictures, out (int Page, int X, int Y)[] places)
    {
        var best = CandidateWidths.MinBy(width => Pack(pictures, width, out _).Sum(static page => page.Pixels.Length));
        return Pack(pictures, best, out places);
    }

    private static List<Picture> Pack(IReadOnlyList<Picture> pictures, int width, out (int Page, int X, int Y)[] places)
    {
        var pages = new List<AtlasPage>();
        places = new (int, int, int)[pictures.Count];
        foreach (var i in Enumerable.Range(0, pictures.Count).OrderByDescending(i => pictures[i].Height).ThenByDescending(i => pictures[i].Width))
        {
            var page = 0;
            (int X, int Y) place;
            while (true)
            {
                if (page == pages.Count)
                    pages.Add(new AtlasPage(width));
                if (pages[page].TryPlace(pictures[i], out place))
                    break;
                page++;
            }

            places[i] = (page, place.X, place.Y);
        }

        return pages.ConvertAll(page => page.Draw());
    }

    private bool TryPlace(Picture picture, out (int X, int Y) place)
    {
        var (width, height) = (picture.Width + 2 * Margin, picture.Height + 2 * Margin);
        var best = (X: -1, Y: int.MaxValue);
        for (var x = 0; x + width <= skyline.Length; x++)
        {
            var y = 0;
            for (var column = x; column < x + width && y < best.Y; column++)
                y = Math.Max(y, skyline[column]);
            if (y < best.Y && y + height <= MaxPageSize)
                best = (x, y);
        }

        place = (best.X + Margin, best.Y + Margin);
        if (best.X < 0)
            return false;
        skyline.AsSpan(best.X, width).Fill(best.Y + height);
        placedPictures.Add((picture, place.X, place.Y));
        return true;
    }

    private Picture Draw()
    {
        var page = new Picture(
            placedPictures.Max(entry => entry.X + entry.Picture.Width + Margin),
            placedPictures.Max(entry => entry.Y + entry.Picture.Height + Margin));
        foreach (var (picture, x, y) in placedPictures)
        {
            for (var row = -Margin; row < picture.Height + Margin; row++)
            {
                var source = picture.GetRow(0, Math.Clamp(row, 0, picture.Height - 1), picture.Width);
                var target = page.GetRow(x - Margin, y + row, picture.Width + 2 * Margin);
                source.CopyTo(target[(Margin * 4)..]);
                for (var edge = 0; edge < Margin; edge++)
                {
                    source[..4].CopyTo(target[(edge * 4)..]);
                    source[^4..].CopyTo(target[^((edge + 1) * 4)..]);
                }
            }
        }

        return page;
    }
}
