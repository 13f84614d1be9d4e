using System.Buffers;

namespace Pavik.Engine;

/// <summary>Where a line may end: after blanks and hyphens, and between ideographs as far as their punctuation allows.</summary>
internal static class LineBreakRules
{
    private static readonly SearchValues<char> ForbiddenAtLineStart = SearchValues.Create(
        "!%),.:;?]}¢°·’”†‡›℃…—–‐、。〃々〉》」』】〕〗〞ぁぃぅぇぉっゃゅょァィゥェォッャュョー！％），．：；？］｝～￠");

    private static readonly SearchValues<char> ForbiddenAtLineEnd = SearchValues.Create("([{£¥‘“‹〈《「『【〔〖〝（［｛￡￥$＄#＃");

    public static bool AllowsBreak(char before, char after)
    {
        if (IsBlank(after) || char.IsLowSurrogate(after))
            return false;
        if (IsBlank(before))
            return true;
        if (IsIdeographic(before) || IsIdeographic(after))
            return !ForbiddenAtLineEnd.Contains(before) && !ForbiddenAtLineStart.Contains(after);
        return before == '-' && char.IsLetter(after);
    }

    /// <summary>Whether a character is a blank, which may reach over the end of a line. The no-break space does not count as a blank.</summary>
    public static bool IsBlank(char character) => char.IsWhiteSpace(character) && character != '\u00A0';

    private static bool IsIdeographic(char character) => character
        is >= '\u2E80' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF' || char.IsSurrogate(character);
}
