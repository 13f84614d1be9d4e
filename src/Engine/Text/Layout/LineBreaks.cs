using System.Buffers;

namespace Pavik.Engine;

/// <summary>Where a line may end: after blanks and hyphens, and between ideographs as far as their punctuation allows.</summary>
internal static class LineBreaks
{
    private static readonly SearchValues<char> NeverFirst = SearchValues.Create(
        "!%),.:;?]}¢°·’”†‡›℃…—–‐、。〃々〉》」』】〕〗〞ぁぃぅぇぉっゃゅょァィゥェォッャュョー！％），．：；？］｝～￠");

    private static readonly SearchValues<char> NeverLast = SearchValues.Create("([{£¥‘“‹〈《「『【〔〖〝（［｛￡￥$＄#＃");

    public static bool Allows(char before, char after)
    {
        if (IsBlank(after) || char.IsLowSurrogate(after))
            return false;
        if (IsBlank(before))
            return true;
        if (IsIdeographic(before) || IsIdeographic(after))
            return !NeverLast.Contains(before) && !NeverFirst.Contains(after);
        return before == '-' && char.IsLetter(after);
    }

    /// <summary>Whether a character is a blank, which may reach over the end of a line. The no-break space does not count as a blank.</summary>
    public static bool IsBlank(char character) => char.IsWhiteSpace(character) && character != '\u00A0';

    private static bool IsIdeographic(char character) => character
        is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF' || char.IsSurrogate(character);
}
