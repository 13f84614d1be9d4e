using System.Text.RegularExpressions;

namespace Proj_pavik;

/// <summary>Tells numbers in texts apart.</summary>
public static partial class Utils_Regex
{
    /// <summary>A whole or decimal number.</summary>
    [GeneratedRegex(@"^[\+\-]?[\d]+(\.[\d]+)?$")]
    public static partial Regex Regex_NUM { get; }

    [GeneratedRegex(@"^[\+\-]?[\d]+([\d]+)?$")]
    public static partial Regex Regex_Int { get; }

    /// <summary>Begins with a decimal number, whatever follows.</summary>
    [GeneratedRegex(@"^[\+\-]?[\d]+(\.[\d]+)")]
    public static partial Regex Regex_float { get; }

    public static bool Regex_IsMatch(Regex pattern, string text) => pattern.IsMatch(text);
}
