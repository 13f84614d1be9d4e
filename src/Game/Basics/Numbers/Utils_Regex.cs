using System.Text.RegularExpressions;

namespace Proj_pavik;

/// <summary>Regular expressions that recognise numbers in texts.</summary>
public static partial class Utils_Regex
{
    /// <summary>A whole or decimal number.</summary>
    [GeneratedRegex(@"^[\+\-]?[\d]+(\.[\d]+)?$")]
    public static partial Regex Regex_NUM { get; }

    [GeneratedRegex(@"^[\+\-]?[\d]+([\d]+)?$")]
    public static partial Regex Regex_Int { get; }

    /// <summary>A text that begins with a decimal number; any text may follow.</summary>
    [GeneratedRegex(@"^[\+\-]?[\d]+(\.[\d]+)")]
    public static partial Regex Regex_float { get; }

    public static bool Regex_IsMatch(Regex pattern, string text) => pattern.IsMatch(text);
}
