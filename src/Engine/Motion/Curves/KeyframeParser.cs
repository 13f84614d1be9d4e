using System.Globalization;

namespace Pavik.Engine;

/// <summary>Reads the short text form of keys, "0:first 0.5:second"; keys without a time are spread evenly from 0 to 1.</summary>
internal static class KeyframeParser
{
    public static IEnumerable<(float Time, string Value)> ParseKeys(IReadOnlyList<string> keys)
    {
        for (var i = 0; i < keys.Count; i++)
        {
            var colon = keys[i].IndexOf(':');
            yield return colon < 0
                ? (i / MathF.Max(1, keys.Count - 1), keys[i])
                : (ParseNumber(keys[i][..colon]), keys[i][(colon + 1)..]);
        }
    }

    public static float ParseNumber(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
        ? number
        : throw new FormatException($"'{text}' is no number.");
}
