namespace Pavik.Engine;

/// <summary>Which colours texts show in place of those that they or their tags name. How opaque they are stays as it is.</summary>
public sealed class TextColors : DataAsset
{
    private const uint Opacity = 0xFF000000;

    public TextColor[] Colors = [];

    private Dictionary<uint, uint>? shown;

    /// <summary>What every <see cref="Text"/> goes by; none leaves all colours alone.</summary>
    public static TextColors? Current
    {
        get => Runtime.Current.Texts.Colors;
        set => Runtime.Current.Texts.Colors = value;
    }

    /// <summary>What texts show for that colour, for a picture that code colours.</summary>
    public static Color Show(Color named)
        => Current?.Colors.FirstOrDefault(color => color.InPlaceOf.Contains(named))?.Shown ?? named;

    /// <param name="color">As in <see cref="Color.Packed"/>.</param>
    internal uint Replace(uint color)
        => (shown ??= Gather()).TryGetValue(color & ~Opacity, out var other) ? other | (color & Opacity) : color;

    private Dictionary<uint, uint> Gather()
    {
        var gathered = new Dictionary<uint, uint>();
        foreach (var color in Colors)
            foreach (var named in color.InPlaceOf)
                gathered[named.Packed & ~Opacity] = color.Shown.Packed & ~Opacity;
        return gathered;
    }
}
