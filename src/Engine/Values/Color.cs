/*
 * Holds a colour as four floats and converts it to and from text, bytes and a packed integer. Hex
 * digits and names both become a 0xRRGGBB number, which FromRgb splits into bytes and FromBytes
 * scales to floats. Nothing is clamped on the way in or in the arithmetic, so values beyond 0 to 1
 * survive until ToByte limits them for PackedRgba or ToString.
 */
using System.Globalization;

namespace Pavik.Engine;

/// <summary>A colour with straight alpha; 1 is full, and what lies beyond 0 to 1 is clamped when drawn.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Transparent = new(0, 0, 0, 0);

    /// <summary>
    /// Values are 0xRRGGBB without alpha, the reverse byte order of PackedRgba. Lookup ignores
    /// case.
    /// </summary>
    private static readonly Dictionary<string, uint> RgbByName = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = 0xFFFFFF, ["black"] = 0x000000, ["red"] = 0xFF0000, ["green"] = 0x008000, ["blue"] = 0x0000FF,
        ["yellow"] = 0xFFFF00, ["cyan"] = 0x00FFFF, ["aqua"] = 0x00FFFF, ["magenta"] = 0xFF00FF, ["fuchsia"] = 0xFF00FF,
        ["orange"] = 0xFFA500, ["purple"] = 0x800080, ["brown"] = 0xA52A2A, ["grey"] = 0x808080, ["gray"] = 0x808080,
        ["silver"] = 0xC0C0C0, ["lime"] = 0x00FF00, ["maroon"] = 0x800000, ["navy"] = 0x000080, ["olive"] = 0x808000,
        ["teal"] = 0x008080, ["lightblue"] = 0xADD8E6, ["darkblue"] = 0x0000A0,
    };

    /// <summary>The colour as four bytes, red in the lowest.</summary>
    public uint PackedRgba => ToByte(R) | ToByte(G) << 8 | ToByte(B) << 16 | ToByte(A) << 24;

    public static Color FromBytes(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>Reads #RGB, #RRGGBB, #RRGGBBAA or a colour's name, with or without quotes.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        // Spaces go first, then quotes, so spaces inside the quotes stay and make a name fail.
        text = text.Trim().Trim("\"'");
        // A failed parse leaves white in the result, here and in TryParseHex.
        color = White;
        if (text.Length > 0 && text[0] == '#')
            return TryParseHex(text[1..], out color);
        // The alternate lookup searches by span, so no string is allocated for the name.
        if (!RgbByName.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out var rgb))
            return false;
        color = FromRgb(rgb, 255);
        return true;
    }

    /// <summary>
    /// The share is not clamped: a t of 2 goes as far beyond the second colour as that lies from
    /// the first.
    /// </summary>
    public static Color Lerp(Color from, Color to, float t) => new(
        from.R + (to.R - from.R) * t, from.G + (to.G - from.G) * t, from.B + (to.B - from.B) * t, from.A + (to.A - from.A) * t);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color left, Color right)
        => new(left.R * right.R, left.G * right.G, left.B * right.B, left.A * right.A);

    /// <summary>
    /// TryParse can read this form back, but only with the clamped and rounded values.
    /// </summary>
    public override string ToString() => $"#{ToByte(R):X2}{ToByte(G):X2}{ToByte(B):X2}{ToByte(A):X2}";

    private static bool TryParseHex(ReadOnlySpan<char> digits, out Color color)
    {
        color = White;
        // The length is checked first, because parsing alone would also accept four digits. The
        // hex style allows no sign or spaces.
        if (digits.Length is not (3 or 6 or 8) || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        // A single digit times 17 is that digit written twice: 8 becomes 136, or 0x88. With eight
        // digits the lowest byte is alpha, so it is shifted out before the rest is read as RGB.
        color = digits.Length switch
        {
            3 => FromBytes((int)(value >> 8 & 15) * 17, (int)(value >> 4 & 15) * 17, (int)(value & 15) * 17),
            6 => FromRgb(value, 255),
            _ => FromRgb(value >> 8, (int)(value & 255)),
        };
        return true;
    }

    private static Color FromRgb(uint rgb, int alpha) => FromBytes((int)(rgb >> 16 & 255), (int)(rgb >> 8 & 255), (int)(rgb & 255), alpha);

    private static uint ToByte(float value) => (uint)MathF.Round(Math.Clamp(value, 0, 1) * 255);
}
