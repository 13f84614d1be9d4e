namespace Pavik.ContentBuilder;

/// <summary>One texture of an atlas while it is being filled, from the upper left, along the skyline of what stands there already.</summary>
internal sealed class AtlasPage
{
    /// <summary>The longest side of a picture that fits.</summary>
    public const int Largest = Side - 2 * Margin;

    private const int Side = 2048;

    // Each picture's outermost pixels go on around it, so that neighbours never shine through, smaller copies included.
    private const int Margin = 4;

    // How far down each column is filled.
    private readonly int[] skyline = new int[Side];
    private readonly List<(Picture Picture, int X, int Y)> placed = [];

    /// <summary>Places all pictures on as few pages as it finds, the highest first.</summary>
    public static List<Picture> Pack(IReadOnlyList<Picture> pictures, out (int Page, int X, int Y)[] places)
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
                    pages.Add(new AtlasPage());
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
        for (var x = 0; x + width <= Side; x++)
        {
            var y = 0;
            for (var column = x; column < x + width && y < best.Y; column++)
                y = Math.Max(y, skyline[column]);
            if (y < best.Y && y + height <= Side)
                best = (x, y);
        }

        place = (best.X + Margin, best.Y + Margin);
        if (best.X < 0)
            return false;
        skyline.AsSpan(best.X, width).Fill(best.Y + height);
        placed.Add((picture, place.X, place.Y));
        return true;
    }

    private Picture Draw()
    {
        var page = new Picture(
            placed.Max(entry => entry.X + entry.Picture.Width + Margin),
            placed.Max(entry => entry.Y + entry.Picture.Height + Margin));
        foreach (var (picture, x, y) in placed)
        {
            for (var row = -Margin; row < picture.Height + Margin; row++)
            {
                var source = picture.Row(0, Math.Clamp(row, 0, picture.Height - 1), picture.Width);
                var target = page.Row(x - Margin, y + row, picture.Width + 2 * Margin);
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
