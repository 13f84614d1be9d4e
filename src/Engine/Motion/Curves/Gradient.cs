using System.Globalization;

namespace Pavik.Engine;

/// <summary>
/// A colour over time. As text it is a list of colours, "white #FF8000", or "0:white 0.3:#FF8000" with their times;
/// percentages among the colours, such as "0:100% 0.8:100% 1:0%", tell how opaque they are over time.
/// </summary>
[TemplateRecord]
public sealed class Gradient : ITextSerializable
{
    private static readonly CurveKey OpaqueKey = new(0, 1);

    [TemplateField] private GradientKey[] keys;

    /// <summary>Makes a gradient that is white throughout.</summary>
    public Gradient() : this([]) { }

    public Gradient(params GradientKey[] keys) => this.keys = SortByTime(keys);

    /// <summary>The keys, in the order of their times.</summary>
    public ReadOnlySpan<GradientKey> Keys => keys;

    /// <summary>The time of the last key.</summary>
    public float EndTime => MathF.Max(keys[^1].Time, Alpha.EndTime);

    /// <summary>A curve by which the alpha of the colours is multiplied.</summary>
    [field: TemplateField]
    public Curve Alpha { get; set; } = new(OpaqueKey);

    public Color Evaluate(float time)
    {
        var color = EvaluateColorKeys(time);
        return color.WithAlpha(color.A * Alpha.Evaluate(time));
    }

    public void SetFromText(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries).ToLookup(word => word.EndsWith('%'));
        keys = SortByTime([.. KeyframeParser.ParseKeys([.. words[false]]).Select(ParseKey)]);
        Alpha = words[true].Any()
            ? new Curve([.. KeyframeParser.ParseKeys([.. words[true]]).Select(ParseAlphaKey)])
            : new Curve(OpaqueKey);
    }

    public string ToText()
    {
        var colors = keys.Select(key => string.Create(CultureInfo.InvariantCulture, $"{key.Time}:{key.Color}"));
        var alphas = Alpha.Keys.ToArray().Select(key => string.Create(CultureInfo.InvariantCulture, $"{key.Time}:{key.Value * 100}%"));
        return string.Join(' ', colors.Concat(alphas));
    }

    private static GradientKey[] SortByTime(GradientKey[] keys)
        => keys.Length == 0 ? [new GradientKey(0, Color.White)] : [.. keys.OrderBy(key => key.Time)];

    private static GradientKey ParseKey((float Time, string Value) key) => Color.TryParse(key.Value, out var color)
        ? new GradientKey(key.Time, color)
        : throw new FormatException($"'{key.Value}' is neither a colour nor a percentage.");

    private static CurveKey ParseAlphaKey((float Time, string Value) key) => new(key.Time, KeyframeParser.ParseNumber(key.Value[..^1]) / 100);

    private Color EvaluateColorKeys(float time)
    {
        var next = 0;
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        if (next == 0 || next == keys.Length)
            return keys[Math.Max(0, next - 1)].Color;
        ref readonly var from = ref keys[next - 1];
        ref readonly var to = ref keys[next];
        return Color.Lerp(from.Color, to.Color, (time - from.Time) / (to.Time - from.Time));
    }
}
