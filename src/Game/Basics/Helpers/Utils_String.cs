using System.Globalization;

namespace Proj_pavik;

/// <summary>Counts as players read them.</summary>
public static class Utils_String
{
    /// <summary>Thousands as "12K", once there are more than ten, and ten millions as "10M".</summary>
    public static string GetNumber(long number) => number switch
    {
        <= 10_000 => number.ToString(),
        < 10_000_000 => $"{number / 1000}K",
        _ => $"{number / 1_000_000}M",
    };

    /// <summary>Every digit, for numbers that players compare: "2,577".</summary>
    public static string GetFullNumber(int number) => number.ToString("#,0", CultureInfo.InvariantCulture);
}
