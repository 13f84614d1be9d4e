using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace Ferrox.Tools;

/// <summary>Searches, splits and formats texts. Most methods return null if the text is null or empty.</summary>
public static partial class StringTools
{
    /// <summary>The first match of a regular expression; null if there is none, or if it is empty.</summary>
    public static string? GetFirstMatch(string? text, string? pattern)
        => AreNotEmpty(text, pattern) && Regex.Match(text, pattern) is { Length: > 0 } match ? match.Value : null;

    /// <summary>All matches of a regular expression; null if there are none.</summary>
    public static string[]? GetAllMatchs(string? text, string? pattern)
        => AreNotEmpty(text, pattern) && Regex.Matches(text, pattern) is { Count: > 0 } matches ? [.. matches.Select(match => match.Value)] : null;

    /// <inheritdoc cref="GetAllMatchs"/>
    public static List<string>? GetAllMatchs2(string? text, string? pattern) => GetAllMatchs(text, pattern)?.ToList();

    /// <summary>Replaces all matches. The replacement may refer to groups. If it is empty, the result is null.</summary>
    public static string? Replace(string? text, string? pattern, string? replacement)
        => AreNotEmpty(text, pattern) && !string.IsNullOrEmpty(replacement) ? Regex.Replace(text, pattern, replacement) : null;

    /// <summary>Joins the lines with nothing between them.</summary>
    public static string? RemoveReturn(string? text) => string.IsNullOrEmpty(text) ? null : text.Replace("\r", "").Replace("\n", "");

    public static string[]? Split(string? text, string? pattern) => AreNotEmpty(text, pattern) ? Regex.Split(text, pattern) : null;

    public static List<string>? Split2(string? text, string? pattern) => Split(text, pattern)?.ToList();

    public static string[]? SplitStr(string? text, char separator) => string.IsNullOrEmpty(text) ? null : text.Split(separator);

    /// <summary>The text behind the last dot; null if there is none.</summary>
    public static string? GetExName(string? path) => GetFirstMatch(path, @"(?<=\.)[^\.]+$");

    /// <summary>The path up to its last dot, or the whole path if there is no text before a dot.</summary>
    [return: NotNullIfNotNull(nameof(path))]
    public static string? RemoveExName(string? path) => GetFirstMatch(path, @".+(?=\.)") ?? path;

    public static string ChangePathFormat(string path) => path.Replace('\\', '/');

    /// <summary>Whether the text is a number: only digits, with an optional minus and an optional decimal point.</summary>
    public static bool IsNumber(string text) => NumberPattern().IsMatch(text);

    /// <summary>Replaces {0}, {1} and so on by the arguments. In a text with two placeholders, only {0} and {1} are replaced.</summary>
    public static string Format(string text, params object[] arguments)
    {
        var count = Math.Min(PlaceholderPattern().Count(text), arguments.Length);
        for (var i = 0; i < count; i++)
            text = text.Replace($"{{{i}}}", arguments[i].ToString());
        return text;
    }

    /// <summary>The text before the given occurrence of the mark, counted from 0. If there are fewer, the text before the last one.</summary>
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

    /// <summary>Whether the first version is higher. The numbers between the dots are compared.</summary>
    public static bool isNeedUpdata(string version, string? other)
    {
        if (string.IsNullOrEmpty(other))
            return true;
        var (parts, otherParts) = (version.Split('.'), other.Split('.'));
        for (var i = 0; i < Math.Max(parts.Length, otherParts.Length); i++)
        {
            var order = VersionPart(parts, i).CompareTo(VersionPart(otherParts, i));
            if (order != 0)
                return order > 0;
        }

        return false;
    }

    /// <summary>Calculates a number from a text, mainly from its first two characters.</summary>
    public static int String2Unicode(string text)
    {
        var bytes = MemoryMarshal.AsBytes(text.AsSpan());
        var sum = 0;
        for (var i = 0; i < bytes.Length; i++)
        {
            var factor = i switch
            {
                < 4 => 1 << (8 * i),
                < 128 => int.MaxValue,
                _ => int.MinValue,
            };
            sum += bytes[i] * factor;
        }

        return sum;
    }

    public static int[] String2Unicodes(string text) => [.. text.Select(letter => (int)letter)];

    private static bool AreNotEmpty([NotNullWhen(true)] string? text, [NotNullWhen(true)] string? pattern)
        => !string.IsNullOrEmpty(text) && !string.IsNullOrEmpty(pattern);

    private static int VersionPart(string[] parts, int index) => index < parts.Length ? int.Parse(parts[index]) : 0;

    [GeneratedRegex(@"^\-?[0-9]+(\.[0-9]*)?$")]
    private static partial Regex NumberPattern();

    [GeneratedRegex(@"\{[0-9]+\}")]
    private static partial Regex PlaceholderPattern();
}
