using System.Globalization;

namespace Pavik.Engine;

/// <summary>Reads the tags inside a text and knows which style they set at the current place, even if they are wrongly nested.</summary>
internal sealed class RichTextTagReader
{
    private const int MaxTagLength = 32;
    private const float MaxFontSize = 1000;

    private readonly List<OpenTag> openTags = [];

    private enum TagKind
    {
        Bold,
        Italic,
        Size,
        Color,
    }

    public TextStyle Style { get; private set; }

    /// <summary>The font size that the current tag sets; 0 without such a tag.</summary>
    public float FontSize { get; private set; }

    public uint? Color { get; private set; }

    public void Clear()
    {
        openTags.Clear();
        ApplyOpenTags();
    }

    /// <summary>Reads the tag with which the text begins, and returns its length; 0 when this is no tag but text.</summary>
    public int ReadTag(ReadOnlySpan<char> text)
    {
        var end = text[..Math.Min(text.Length, MaxTagLength)].IndexOf('>');
        if (end < 2)
            return 0;
        var tag = text[1..end];
        var isKnown = tag[0] == '/' ? TryCloseTag(tag[1..]) : TryOpenTag(tag);
        if (!isKnown)
            return 0;
        ApplyOpenTags();
        return end + 1;
    }

    private static TagKind? ParseTagKind(ReadOnlySpan<char> name) => name switch
    {
        "b" => TagKind.Bold,
        "i" => TagKind.Italic,
        "size" => TagKind.Size,
        "color" => TagKind.Color,
        _ => null,
    };

    private bool TryOpenTag(ReadOnlySpan<char> tag)
    {
        var equals = tag.IndexOf('=');
        var value = equals < 0 ? [] : tag[(equals + 1)..];
        var kind = ParseTagKind(equals < 0 ? tag : tag[..equals]);
        var size = 0f;
        var color = Engine.Color.White;
        var isGood = kind switch
        {
            TagKind.Bold or TagKind.Italic => equals < 0,
            TagKind.Size => float.TryParse(value.Trim("\"' "), NumberStyles.Float, CultureInfo.InvariantCulture, out size) && size is > 0 and < MaxFontSize,
            TagKind.Color => Engine.Color.TryParse(value, out color),
            _ => false,
        };
        if (isGood)
            openTags.Add(new OpenTag(kind!.Value, size, color.PackedRgba));
        return isGood;
    }

    /// <summary>Closes the nearest open tag of this kind. A closing tag without an open one does nothing, but is not shown either.</summary>
    private bool TryCloseTag(ReadOnlySpan<char> name)
    {
        if (ParseTagKind(name) is not { } kind)
            return false;
        var index = openTags.FindLastIndex(tag => tag.Kind == kind);
        if (index >= 0)
            openTags.RemoveAt(index);
        return true;
    }

    private void ApplyOpenTags()
    {
        Style = TextStyle.Normal;
        FontSize = 0;
        Color = null;
        foreach (var tag in openTags)
        {
            switch (tag.Kind)
            {
                case TagKind.Bold:
                    Style |= TextStyle.Bold;
                    break;
                case TagKind.Italic:
                    Style |= TextStyle.Italic;
                    break;
                case TagKind.Size:
                    FontSize = tag.FontSize;
                    break;
                default:
                    Color = tag.Color;
                    break;
            }
        }
    }

    private readonly record struct OpenTag(TagKind Kind, float FontSize, uint Color);
}
