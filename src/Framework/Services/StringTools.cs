using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace Ferrox.Tools;

/// <summary>Matches, pieces and codes of texts; where there is no text, there is no answer.</summary>
public static partial class StringTools
{
    /// <summary>None also when the first match is empty.</summary>
    public static string? GetFirstMatch(string? text, string? pattern)
        => AreGiven(text, pattern) && Regex.Match(text, pattern) is { Length: > 0 } match ? match.Value : null;

    /// <summary>None when nothing matches.</summary>
    public static string[]? GetAllMatchs(string? text, string? pattern)
        => AreGiven(text, pattern) && Regex.Matches(text, pattern) is { Count: > 0 } matches ? [.. matches.Select(match => match.Value)] : null;

    /// <inheritdoc cref="GetAllMatchs"/>
    public static List<string>? GetAllMatchs2(string? text, string? pattern) => GetAllMatchs(text, pattern)?.ToList();

    /// <summary>The replacement may refer to groups; an empty one gives no answer either.</summary>
    public static string? Replace(string? text, string? pattern, string? replacement)
        => AreGiven(text, pattern) && !string.IsNullOrEmpty(replacement) ? Regex.Replace(text, pattern, replacement) : null;

    /// <summary>Joins the lines with nothing between them.</summary>
    public static string? RemoveReturn(string? text) => string.IsNullOrEmpty(text) ? null : text.Replace("\r", "").Replace("\n", "");

    public static string[]? Split(string? text, string? pattern) => AreGiven(text, pattern) ? Regex.Split(text, pattern) : null;

    public static List<string>? Split2(string? text, string? pattern) => Split(text, pattern)?.ToList();

    public static string[]? SplitStr(string? text, char separator) => string.IsNullOrEmpty(text) ? null : text.Split(separator);

    /// <summary>What follows the last dot; none when nothing does.</summary>
    public static string? GetExName(string? path) => GetFirstMatch(path, @"(?<=\.)[^\.]+$");

    /// <summary>The path up to its last dot, or all of it when nothing stands before one.</summary>
    [return: NotNullIfNotNull(nameof(path))]
    public static string? RemoveExName(string? path) => GetFirstMatch(path, @".+(?=\.)") ?? path;

    public static string ChangePathFormat(string path) => path.Replace('\\', '/');

    /// <summary>Digits with at most a minus before and a dot behind the first of them.</summary>
    public static bool IsNumber(string text) => Number().IsMatch(text);

    /// <summary>Fills {0}, {1} and so on; a number not below the count of placeholders stays as it is.</summary>
    public static string Format(string text, params object[] arguments)
    {
        var count = Math.Min(Placeholder().Count(text), arguments.Length);
        for (var i = 0; i < count; i++)
            text = text.Replace($"{{{i}}}", arguments[i].ToString());
        return text;
    }

    /// <summary>The text before the mark's occurrence of that index from 0, or before the last one when there are fewer.</summary>
    public static string SubstringIndexOf(string text, char mark, int index)
    {
        var end = -1;
        for (var i = 0; i <= index; i++)
        {
            var next = text.IndexOf(mark, end + 1);
            if (next < 0)
                break;
            end = next;
        }

        return end < 0 ? text : text[..end];
    }

    /// <summary>Whether the first version is the higher one, dot by dot as numbers.</summary>
    public static bool isNeedUpdata(string version, string? other)
    {
        if (string.IsNullOrEmpty(other))
            return true;
        var (parts, otherParts) = (version.Split('.'), other.Split('.'));
        for (var i = 0; i < Math.Max(parts.Length, otherParts.Length); i++)
            if (VersionPart(parts, i).CompareTo(VersionPart(otherParts, i)) is not 0 and var order)
                return order > 0;
        return false;
    }

    /// <summary>The first two characters as one number, the first one lowest; what follows only stirs it.</summary>
    public static int String2Unicode(string text)
    {
        var bytes = MemoryMarshal.AsBytes(text.AsSpan());
        var sum = 0;
        for (var i = 0; i < bytes.Length; i++)
            sum += bytes[i] * (i < 4 ? 1 << (8 * i) : i < 128 ? int.MaxValue : int.MinValue);
        return sum;
    }

    public static int[] String2Unicodes(string text) => [.. text.Select(letter => (int)letter)];

    private static bool AreGiven([NotNullWhen(true)] string? text, [NotNullWhen(true)] string? pattern)
        => !string.IsNullOrEmpty(text) && !string.IsNullOrEmpty(pattern);

    private static int VersionPart(string[] parts, int index) => index < parts.Length ? int.Parse(parts[index]) : 0;

    [GeneratedRegex(@"^\-?[0-9]+(\.[0-9]*)?$")]
    private static partial Regex Number();

    [GeneratedRegex(@"\{[0-9]+\}")]
    private static partial Regex Placeholder();
}
