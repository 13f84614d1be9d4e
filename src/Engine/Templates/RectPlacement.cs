/*
 * Parses a short text of words into optional settings and applies them to a RectTransform. Parse
 * hands each word to ParseWord, which fills the fields or throws a FormatException; Apply then
 * writes anchors, pivot, size, position and margins in that order, because later steps build on or
 * override earlier ones. A setting that no word names stays null and leaves the rectangle's own
 * value, unless new anchors reset it.
 */
using System.Globalization;

namespace Pavik.Engine;

/// <summary>The rectangle of an interface object in the short form of templates, such as "top-left at=20,-20 size=96x96".</summary>
internal sealed class RectPlacement
{
    /// <summary>
    /// Anchors are fractions of the parent, with y growing upwards. Equal Min and Max on an axis
    /// pin the rectangle to a point there; different ones stretch it.
    /// </summary>
    private static readonly Dictionary<string, (Vector2 Min, Vector2 Max)> AnchorsByName = new()
    {
        ["center"] = CreatePointAnchors(0.5f, 0.5f),
        ["left"] = CreatePointAnchors(0, 0.5f),
        ["right"] = CreatePointAnchors(1, 0.5f),
        ["top"] = CreatePointAnchors(0.5f, 1),
        ["bottom"] = CreatePointAnchors(0.5f, 0),
        ["top-left"] = CreatePointAnchors(0, 1),
        ["top-right"] = CreatePointAnchors(1, 1),
        ["bottom-left"] = CreatePointAnchors(0, 0),
        ["bottom-right"] = CreatePointAnchors(1, 0),
        ["stretch"] = (Vector2.Zero, Vector2.One),
        ["stretch-left"] = (new Vector2(0, 0), new Vector2(0, 1)),
        ["stretch-right"] = (new Vector2(1, 0), new Vector2(1, 1)),
        ["stretch-top"] = (new Vector2(0, 1), new Vector2(1, 1)),
        ["stretch-bottom"] = (new Vector2(0, 0), new Vector2(1, 0)),
        ["stretch-across"] = (new Vector2(0, 0.5f), new Vector2(1, 0.5f)),
        ["stretch-upright"] = (new Vector2(0.5f, 0), new Vector2(0.5f, 1)),
    };

    private (Vector2 Min, Vector2 Max)? anchors;
    private Vector2? pivot;
    private Vector2? position;
    private float? width;
    private float? height;
    private Vector4? margins;

    /// <exception cref="FormatException">Says which word is wrong.</exception>
    public static RectPlacement Parse(string text)
    {
        var placement = new RectPlacement();
        // Words are split at white space, so a value must not contain any: "at=20, -20" fails. If
        // two words set the same thing, the later one wins.
        foreach (var word in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            placement.ParseWord(word);
        return placement;
    }

    /// <summary>Sets only what the text names, so that a used template keeps everything else.</summary>
    public void Apply(RectTransform rect)
    {
        if (anchors is { } held)
        {
            rect.AnchorMin = held.Min;
            rect.AnchorMax = held.Max;
            // The old position was relative to the old anchors, so new anchors start from zero
            // unless "at" follows below.
            rect.AnchoredPosition = Vector2.Zero;

            // The pivot follows the anchors, so that with "top-left", "at" is the position of the upper left corner.
            rect.Pivot = new Vector2(
                held.Min.X == held.Max.X ? held.Min.X : 0.5f,
                held.Min.Y == held.Max.Y ? held.Min.Y : 0.5f);
        }

        // A pivot named in the text overrides the one derived from the anchors.
        rect.Pivot = pivot ?? rect.Pivot;
        // Read from the rectangle rather than from the text, so that margins also work with
        // anchors that a used template has set.
        var isStretchedX = rect.AnchorMin.X != rect.AnchorMax.X;
        var isStretchedY = rect.AnchorMin.Y != rect.AnchorMax.Y;
        // On a stretched axis SizeDelta is added to the span of the anchors, so 0 fills it
        // exactly. "stretch-top height=40" gives (0, 40): the full width and 40 high.
        rect.SizeDelta = new Vector2(
            width ?? (anchors is not null && isStretchedX ? 0 : rect.SizeDelta.X),
            height ?? (anchors is not null && isStretchedY ? 0 : rect.SizeDelta.Y));
        rect.AnchoredPosition = position ?? rect.AnchoredPosition;
        if (margins is not { } edges)
            return;
        var (min, max) = (rect.OffsetMin, rect.OffsetMax);
        // Margins count inwards, so right and top are negated: "stretch margins=10" gives the
        // offsets (10, 10) and (-10, -10). An axis that is not stretched keeps the offsets it has
        // from size and position.
        rect.OffsetMin = new Vector2(isStretchedX ? edges.X : min.X, isStretchedY ? edges.Y : min.Y);
        rect.OffsetMax = new Vector2(isStretchedX ? -edges.Z : max.X, isStretchedY ? -edges.W : max.Y);
    }

    private static (Vector2, Vector2) CreatePointAnchors(float x, float y) => (new Vector2(x, y), new Vector2(x, y));

    private void ParseWord(string word)
    {
        if (AnchorsByName.TryGetValue(word, out var named))
        {
            anchors = named;
            return;
        }

        // Without an equals sign the index is -1, so the name becomes empty and the word ends in
        // the default case.
        var equals = word.IndexOf('=');
        var value = word[(equals + 1)..];
        switch (equals < 0 ? "" : word[..equals])
        {
            case "anchor":
                // "0,0..1,1" gives two corners. Without ".." the first and last part are the same,
                // so "0.5,0" sets a point.
                var ends = value.Split("..");
                anchors = (ParsePair(word, ends[0], ','), ParsePair(word, ends[^1], ','));
                break;
            case "pivot":
                // Only names of points serve as a pivot, such as "top-left" for (0, 1). A stretch
                // name has no single corner and fails in ParsePair.
                pivot = AnchorsByName.TryGetValue(value, out var corner) && corner.Min == corner.Max ? corner.Min : ParsePair(word, value, ',');
                break;
            case "at":
                position = ParsePair(word, value, ',');
                break;
            case "size":
                var size = ParsePair(word, value, 'x');
                width = size.X;
                height = size.Y;
                break;
            case "width":
                width = ParseNumber(word, value);
                break;
            case "height":
                height = ParseNumber(word, value);
                break;
            case "margins":
                // ParseNumbers returns null if a part is not a number, which also ends in the
                // exception. "margins=8,4" becomes left 8, bottom 4, right 8, top 4.
                margins = PlainValueParser.ParseNumbers(value) switch
                {
                    [var all] => new Vector4(all),
                    [var besides, var aboveAndBelow] => new Vector4(besides, aboveAndBelow, besides, aboveAndBelow),
                    [var left, var bottom, var right, var top] => new Vector4(left, bottom, right, top),
                    _ => throw new FormatException($"'{word}' needs one margin, two (sides, top and bottom) or four (left, bottom, right, top)"),
                };
                break;
            default:
                throw new FormatException($"'{word}' is neither a place ({string.Join(", ", AnchorsByName.Keys)}) "
                    + "nor one of anchor=, pivot=, at=, size=, width=, height=, margins=");
        }
    }

    /// <summary>
    /// The whole word is passed along only for the message, so that the exception shows what was
    /// written.
    /// </summary>
    private static Vector2 ParsePair(string word, string text, char separator) => text.Split(separator) switch
    {
        [var x, var y] => new Vector2(ParseNumber(word, x), ParseNumber(word, y)),
        _ => throw new FormatException($"'{word}' needs two numbers with '{separator}' between them"),
    };

    /// <summary>
    /// The invariant culture makes "0.5" read the same under any system language.
    /// </summary>
    private static float ParseNumber(string word, string text)
        => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"'{text}' in '{word}' is not a number");
}
