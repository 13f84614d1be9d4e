using System.Globalization;

namespace Proj_pavik;

/// <summary>Writes counts in the form in which players see them.</summary>
public static class Utils_String
{
    /// <summary>Writes numbers above 10,000 in thousands ("12K"), and numbers from ten million on in millions ("10M").</summary>
    public static string GetNumber(long number) => number switch
    {
        <= 10_000 => number.ToString(),
        < 10_000_000 => $"{number / 1000}K",
        _ => $"{number / 1_000_000}M",
    };

    /// <summary>Writes a number with all its digits, such as "2,577"; for numbers that players compare.</summary>
    public static string FormatWithSeparators(int number) => number.ToString("#,0", CultureInfo.InvariantCulture);
}
