namespace Pavik.Engine;

/// <summary>Replaces certain colours of texts, and of the colour tags in them, by others. Their alpha stays the same.</summary>
public sealed class TextColors : DataAsset
{
    private const uint AlphaMask = 0xFF000000;

    public TextColorReplacement[] Colors = [];

    private Dictionary<uint, Color>? replacementColors;

    /// <summary>The replacements that every <see cref="Text"/> uses; if this is null, all colours stay as they are.</summary>
    public static TextColors? Current
    {
        get => Runtime.Current.TextSystem.ColorReplacements;
        set => Runtime.Current.TextSystem.ColorReplacements = value;
    }

    /// <summary>The colour that texts show in place of this one, for code that colours a picture to match.</summary>
    public static Color GetDisplayedColor(Color named)
        => Current?.FindReplacement(named.PackedRgba)?.WithAlpha(named.A) ?? named;

    /// <param name="color">As in <see cref="Color.PackedRgba"/>.</param>
    internal uint GetDisplayedRgba(uint color)
        => FindReplacement(color) is { } other ? (other.PackedRgba & ~AlphaMask) | (color & AlphaMask) : color;

    private Color? FindReplacement(uint color) => (replacementColors ??= BuildReplacements()).TryGetValue(color & ~AlphaMask, out var other) ? other : null;

    private Dictionary<uint, Color> BuildReplacements()
    {
        var gathered = new Dictionary<uint, Color>();
        foreach (var color in Colors)
            foreach (var named in color.ReplacedColors)
                gathered[named.PackedRgba & ~AlphaMask] = color.DisplayedColor;
        return gathered;
    }
}
