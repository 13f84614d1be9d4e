/*
 * Checks an SVG drawing against the ids that it and its shared files define. Validate maps each id
 * to the kind of its element, passes that map to FindMistakes for the drawing's SVG elements, and
 * gathers the messages into one exception. The shared files only lend their ids here;
 * VectorDrawing.Read has them validated by calls of their own. No state is kept between calls.
 */
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;

namespace Pavik.ContentBuilder;

/// <summary>Finds mistakes that would silently leave out a part of a drawing, such as unknown elements, colours and ids, or invalid paths.</summary>
internal static partial class DrawingValidator
{
    private static readonly XNamespace SvgNamespace = "http://www.w3.org/2000/svg";

    private static readonly HashSet<string> SupportedElements =
    [
        "svg", "g", "defs", "symbol", "use", "title", "desc", "metadata", "style",
        "path", "rect", "circle", "ellipse", "line", "polyline", "polygon", "text", "tspan", "image",
        "linearGradient", "radialGradient", "stop", "pattern", "clipPath", "mask", "marker", "filter",
    ];

    private static readonly HashSet<string> ColorAttributes = ["fill", "stroke", "color", "stop-color", "flood-color", "lighting-color"];
    private static readonly HashSet<string> ColorKeywords = ["none", "currentColor", "inherit", "transparent"];
    private static readonly HashSet<string> PaintServerElements = ["linearGradient", "radialGradient", "pattern"];

    /// <param name="shared">The roots of the shared files to whose ids the drawing can refer, the nearest file first.</param>
    /// <exception cref="AggregateException">Holds a <see cref="ContentException"/> for each mistake.</exception>
    public static void Validate(SourceFile file, XElement root, IEnumerable<XElement> shared)
    {
        // This is thrown at once, because the loop below skips elements outside the SVG namespace:
        // a drawing without xmlns would seem to have no mistakes.
        if (root.Name != SvgNamespace + "svg")
            throw new ContentException(file, FieldReader.GetLineNumber(root), $"a drawing begins with <svg xmlns=\"{SvgNamespace}\">");
        // The drawing comes first and the shared roots follow from near to far, so DistinctBy
        // keeps the nearest element with an id. Without it, ToDictionary would throw on an id that
        // occurs twice.
        var ids = shared.Prepend(root).SelectMany(static part => part.Descendants().Attributes("id")).DistinctBy(static id => id.Value);
        var kinds = ids.ToDictionary(static id => id.Value, static id => id.Parent!.Name.LocalName);
        var mistakes = new List<ContentException>();
        foreach (var element in root.DescendantsAndSelf().Where(static element => element.Name.Namespace == SvgNamespace))
            foreach (var mistake in FindMistakes(element, kinds))
                mistakes.Add(new ContentException(file, FieldReader.GetLineNumber(element), $"{element.Name.LocalName}: {mistake}"));
        if (mistakes.Count > 0)
            throw new AggregateException(mistakes);
    }

    /// <param name="kinds">For each id, the name of the element that has it.</param>
    private static IEnumerable<string> FindMistakes(XElement element, Dictionary<string, string> kinds)
    {
        var name = element.Name.LocalName;
        // Names that begin with fe pass without being listed, which lets in filter steps such as
        // feGaussianBlur.
        if (!SupportedElements.Contains(name) && !name.StartsWith("fe", StringComparison.Ordinal))
            yield return "drawings have no such element";
        foreach (var attribute in element.Attributes())
        {
            var (key, value) = (attribute.Name.LocalName, attribute.Value.Trim());
            // A href holds a bare #id, so it is wrapped to suit the same pattern: #glow becomes
            // url(#glow) and yields glow. A href that does not begin with #, such as embedded
            // image data, gives no match and is not looked up.
            foreach (Match reference in ReferenceRegex().Matches(key == "href" ? $"url({value})" : value))
            {
                var id = reference.Groups[1].Value;
                if (!kinds.TryGetValue(id, out var kind))
                    yield return $"{key}: there is no '{id}' here or in a {VectorDrawing.SharedFileName}";
                else if (!IsValidReference(name, key, kind))
                    yield return $"{key}: '{id}' is a {kind}, which cannot be used here; if several elements have this id, the nearest one counts";
            }

            if (key == "d" && !IsValidPathData(value))
                yield return $"d: '{(value.Length > 40 ? value[..40] + "…" : value)}' is not a valid path";
            if (ColorAttributes.Contains(key) && !IsColor(value))
                yield return $"{key}: '{value}' is no colour";
        }
    }

    // A <use> cannot show a gradient or pattern, and only gradients and patterns can be a fill or stroke.
    private static bool IsValidReference(string element, string attribute, string kind) => PaintServerElements.Contains(kind)
        ? element != "use" || attribute != "href"
        : attribute is not ("fill" or "stroke");

    private static bool IsValidPathData(string text)
    {
        // Skia returns null for path data that it cannot parse.
        using var path = SKPath.ParseSvgPathData(text);
        return path is not null;
    }

    /// <summary>
    /// Text with a bracket passes, such as rgb(0,0,0) or url(#glow); FindMistakes looks up the id
    /// in the latter. FromName does not throw on an unknown name, but returns a colour whose
    /// IsKnownColor is false.
    /// </summary>
    private static bool IsColor(string text) => ColorKeywords.Contains(text) || text.Contains('(')
        || (text.StartsWith('#') ? HexColorRegex().IsMatch(text) : System.Drawing.Color.FromName(text).IsKnownColor);

    [GeneratedRegex("""url\(\s*['"]?#([^)'"\s]+)""")]
    private static partial Regex ReferenceRegex();

    /// <summary>
    /// By the digit counts, #fff and #ffffff80 pass, but #12345 does not.
    /// </summary>
    [GeneratedRegex("^#([0-9a-fA-F]{3,4}|[0-9a-fA-F]{6}|[0-9a-fA-F]{8})$")]
    private static partial Regex HexColorRegex();
}
