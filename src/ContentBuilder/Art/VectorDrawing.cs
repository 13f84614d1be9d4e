using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Pavik.ContentBuilder;

/// <summary>
/// An SVG drawing, with settings for the game as attributes of its root element:
/// data-pivot, data-border, data-scale, data-repeats, data-shrinks, data-each, data-fights.
/// </summary>
internal sealed partial class VectorDrawing
{
    /// <summary>Files with this name have gradients and filters for all drawings in the same folder and its subfolders.</summary>
    public const string SharedFileName = "defs.svg";

    // A drawing with data-each becomes one picture for each of its words. The word replaces the * in references.
    private const string WordPlaceholder = "#*";

    private readonly SourceFile file;
    private readonly XElement root;

    private VectorDrawing(SourceFile file, XElement root)
    {
        this.file = file;
        this.root = root;
        Pivot = ParseNumbersAttribute("pivot", 2) is [var x, var y] ? new Vector2(x, y) : new Vector2(0.5f);
        Border = ParseNumbersAttribute("border", 4) switch
        {
            [var all] => new Vector4(all),
            [var left, var bottom, var right, var top] => new Vector4(left, bottom, right, top),
            _ => default,
        };
        Scale = ParseNumbersAttribute("scale", 1) is [var scale] ? scale : 1;
        BattleScale = ParseNumbersAttribute("fights", 1) is [var small] ? small : 0;
    }

    /// <summary>The pivot as a part of the drawing's size, from the lower left.</summary>
    public Vector2 Pivot { get; }

    /// <summary>The edges that keep their size when the sprite is stretched: left, bottom, right, top, in units of the drawing.</summary>
    public Vector4 Border { get; }

    /// <summary>The number of pixels for each unit of the drawing. It is more than 1 for pictures that are shown enlarged.</summary>
    public float Scale { get; }

    /// <summary>The scale of a large drawing in battles; 0 if it does not appear there.</summary>
    public float BattleScale { get; }

    public bool Repeats => root.Attribute("data-repeats")?.Value == "true";

    /// <summary>Whether the picture is sometimes shown smaller than it is, and so needs mipmaps.</summary>
    public bool NeedsMipmaps => root.Attribute("data-shrinks")?.Value != "false";

    public static bool IsSharedFile(SourceFile file) => file.Name == SharedFileName;

    /// <summary>Returns the file once for each word in its attribute data-each, or the file alone if it has no such attribute.</summary>
    public static IEnumerable<SourceFile> GetWordVariants(SourceFile file)
        => EachAttributeRegex().Match(file.ReadText()) is { Success: true } each
            ? each.Groups[1].Value.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word => file with { VariantWord = word })
            : [file];

    /// <summary>Whether this is a large drawing that is also shown in battles, at a much smaller size.</summary>
    public static bool IsShownInBattles(SourceFile file)
        => file.Name.EndsWith(LayeredDrawingImporter.FileExtension, StringComparison.OrdinalIgnoreCase) && FightsAttributeRegex().IsMatch(file.ReadText());

    public static VectorDrawing Read(SourceFile file, IReadOnlyList<SourceFile> shared)
    {
        var root = file.ReadXml();
        if (file.VariantWord.Length > 0)
            foreach (var attribute in root.Descendants().Attributes())
                attribute.Value = attribute.Value.Replace(WordPlaceholder, $"#{file.VariantWord}", StringComparison.Ordinal);
        var definitions = shared.OrderByDescending(static other => other.FullPath.Length).Select(static other => (File: other, Root: other.ReadXml())).ToList();
        foreach (var (i, other) in definitions.Index())
            DrawingValidator.Validate(other.File, other.Root, definitions.Skip(i + 1).Select(static further => further.Root));
        DrawingValidator.Validate(file, root, definitions.Select(static other => other.Root));

        // If several shared files define the same id, the file in the folder nearest to the drawing counts.
        var names = root.Descendants().Attributes("id").Select(static id => id.Value).ToHashSet();
        foreach (var other in definitions)
            root.AddFirst(new XElement(root.Name.Namespace + "defs", other.Root.Elements().Where(IsFirstWithId)));
        return new VectorDrawing(file, root);

        bool IsFirstWithId(XElement definition) => definition.Attribute("id") is not { } id || names.Add(id.Value);
    }

    /// <summary>The layers as separate drawings of the same size, the rearmost first.</summary>
    public IReadOnlyList<(string Name, VectorDrawing Drawing)> SplitLayers()
        => [.. DrawingLayers.Split(root).Select(layer => (layer.Name, new VectorDrawing(file, layer.Root)))];

    public Picture Draw(float scale)
    {
        using var svg = new SKSvg();
        if (svg.FromSvg(root.ToString(SaveOptions.DisableFormatting)) is not { CullRect: { Width: > 0, Height: > 0 } area } picture)
            throw new ContentException(file, 1, "the drawing is empty; its root needs width and height");
        var drawn = new Picture((int)MathF.Ceiling(area.Width * scale), (int)MathF.Ceiling(area.Height * scale));
        var form = new SKImageInfo(drawn.Width, drawn.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(form);
        surface.Canvas.Clear();
        surface.Canvas.Scale(scale);
        surface.Canvas.Translate(-area.Left, -area.Top);
        surface.Canvas.DrawPicture(picture);
        using var pixels = surface.PeekPixels();
        pixels.GetPixelSpan().CopyTo(drawn.Pixels);
        return drawn;
    }

    private float[]? ParseNumbersAttribute(string name, int count)
    {
        if (root.Attribute($"data-{name}") is not { } attribute)
            return null;
        if (PlainValueParser.ParseNumbers(attribute.Value) is { } numbers && (numbers.Length == count || (numbers.Length == 1 && name == "border")))
            return numbers;
        throw new ContentException(file, FieldReader.GetLineNumber(attribute),
            $"{attribute.Name}: '{attribute.Value}' should be {count} numbers with commas between them");
    }

    [GeneratedRegex("""<svg\s[^>]*\bdata-fights\s*=""")]
    private static partial Regex FightsAttributeRegex();

    [GeneratedRegex("""<svg\s[^>]*\bdata-each\s*=\s*["']([^"']*)["']""")]
    private static partial Regex EachAttributeRegex();
}
