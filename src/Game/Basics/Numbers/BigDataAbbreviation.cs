using System.Globalization;

namespace Proj_pavik;

/// <summary>Large numbers as short texts: "1.5K", "1.2M", "3B".</summary>
public static class BigDataAbbreviation
{
    public static string FloatAbbreviation(float value)
    {
        var (scaled, suffix) = value switch
        {
            >= 1_000_000_000 => (value / 1_000_000_000, "B"),
            >= 1_000_000 => (value / 1_000_000, "M"),
            >= 1_000 => (value / 1_000, "K"),
            _ => (value, ""),
        };
        var digits = scaled % 1 > 0 ? 1 : 0;
        // ToString alone would round halves to the even digit.
        return Math.Round((double)scaled, digits, MidpointRounding.AwayFromZero).ToString("f" + digits, CultureInfo.InvariantCulture) + suffix;
    }

    public static string IntAbbreviation(int value) => FloatAbbreviation(value);
}
