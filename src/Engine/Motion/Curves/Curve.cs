/*
 * Keeps keys sorted by time and computes the value between two of them, either on a straight line
 * or with a cubic that also follows the slopes at both keys. Slopes that are NaN are worked out
 * from the shape at each evaluation, so changing Shape takes effect at once. SetFromText replaces
 * keys, shape and wrap mode together, and ToText writes text that it can read back.
 */
using System.Globalization;

namespace Pavik.Engine;

/// <summary>
/// A value over time. As text it is a list of keys: "0 1 0" spreads them evenly from 0 to 1, "0:0 0.2:1 3:0" gives their times,
/// "0:0:2" or "0:0:2:5" their slopes; the words smooth, steps, loop and pingpong may follow.
/// </summary>
[TemplateRecord]
public sealed class Curve : ITextSerializable
{
    /// <summary>
    /// Must stay sorted by time, as Evaluate searches it from the front and takes the first and
    /// last keys as the curve's ends.
    /// </summary>
    [TemplateField] private CurveKey[] keys;

    /// <summary>Makes a curve that is always 1.</summary>
    public Curve() : this(new CurveKey(0, 1), new CurveKey(1, 1)) { }

    public Curve(params CurveKey[] keys) => this.keys = SortByTime(keys);

    [field: TemplateField]
    public CurveShape Shape { get; set; }

    [field: TemplateField]
    public WrapMode Wrap { get; set; }

    /// <summary>The keys, in the order of their times.</summary>
    public ReadOnlySpan<CurveKey> Keys => keys;

    /// <summary>The time of the last key.</summary>
    public float EndTime => keys.Length == 0 ? 0 : keys[^1].Time;

    public static Curve Line(float startTime, float startValue, float endTime, float endValue)
        => new(new CurveKey(startTime, startValue), new CurveKey(endTime, endValue));

    public float Evaluate(float time)
    {
        // One key has no segment to interpolate, so its value holds at all times.
        if (keys.Length < 2)
            return keys.Length == 0 ? 0 : keys[0].Value;
        var start = keys[0].Time;
        // Wrapping counts from the first key: with keys at 1 and 3 and Loop, time 3.5 becomes 1.5.
        time = start + Wrap.WrapTime(time - start, keys[^1].Time - start);
        var next = 1;
        // Where keys share a time, this passes all but the last key, so the value jumps there to
        // the later one.
        while (next < keys.Length - 1 && keys[next].Time <= time)
            next++;
        ref readonly var from = ref keys[next - 1];
        ref readonly var to = ref keys[next];
        // Past this check the segment is longer than 0, which makes the division below possible.
        if (time >= to.Time)
            return to.Value;
        var length = to.Time - from.Time;
        var share = (time - from.Time) / length;
        if (Shape == CurveShape.Straight && float.IsNaN(from.SlopeOut) && float.IsNaN(to.SlopeIn))
            return from.Value + (to.Value - from.Value) * share;
        // Slopes are per unit of time; times the length, they fit a share that runs from 0 to 1.
        return InterpolateHermite(from.Value, GetSlopeOut(next - 1) * length, to.Value, GetSlopeIn(next) * length, share);
    }

    /// <summary>Replaces a key.</summary>
    public void ReplaceKey(int index, CurveKey key)
    {
        keys[index] = key;
        // A new time can move the key to another index.
        keys = SortByTime(keys);
    }

    public void SetFromText(string text)
    {
        Shape = CurveShape.Straight;
        Wrap = WrapMode.Once;
        var numbers = new List<string>();
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!char.IsLetter(word[0]))
                numbers.Add(word);
            else if (Enum.TryParse<CurveShape>(word, ignoreCase: true, out var shape))
                Shape = shape;
            else if (Enum.TryParse<WrapMode>(word, ignoreCase: true, out var wrap))
                Wrap = wrap;
            else
                throw new FormatException($"'{word}' is neither a key nor one of the words smooth, steps, loop and pingpong.");
        }

        if (numbers.Count == 0)
            throw new FormatException("A curve needs at least one number.");
        keys = SortByTime([.. KeyframeParser.ParseKeys(numbers).Select(ParseKey)]);
        // A lone "5" becomes keys at 0 and 1, so that EndTime is 1; "2:5" stays a single key.
        if (numbers.Count == 1 && !text.Contains(':'))
            keys = [keys[0], keys[0] with { Time = 1 }];
    }

    public string ToText()
    {
        var words = keys.Select(FormatKey).ToList();
        if (Shape != CurveShape.Straight)
            words.Add(Shape.ToString().ToLowerInvariant());
        if (Wrap != WrapMode.Once)
            words.Add(Wrap.ToString().ToLowerInvariant());
        return string.Join(' ', words);
    }

    /// <summary>
    /// Returns a new array, in which keys with equal times keep their order.
    /// </summary>
    private static CurveKey[] SortByTime(CurveKey[] keys) => [.. keys.OrderBy(key => key.Time)];

    private static CurveKey ParseKey((float Time, string Value) key)
    {
        var numbers = key.Value.Split(':');
        if (numbers.Length > 3)
            throw new FormatException($"'{key.Value}' has more than a value and two slopes.");
        // A single slope serves both sides: "0:0:2" arrives here as "0:2" and gives 2 for in and
        // out.
        var slopeIn = numbers.Length > 1 ? KeyframeParser.ParseNumber(numbers[1]) : float.NaN;
        return new CurveKey(key.Time, KeyframeParser.ParseNumber(numbers[0]), slopeIn, numbers.Length > 2 ? KeyframeParser.ParseNumber(numbers[2]) : slopeIn);
    }

    /// <summary>
    /// If just one slope is set, the other is written as NaN, which parses back to NaN.
    /// </summary>
    private static string FormatKey(CurveKey key) => float.IsNaN(key.SlopeIn) && float.IsNaN(key.SlopeOut)
        ? string.Create(CultureInfo.InvariantCulture, $"{key.Time}:{key.Value}")
        : string.Create(CultureInfo.InvariantCulture, $"{key.Time}:{key.Value}:{key.SlopeIn}:{key.SlopeOut}");

    private static float InterpolateHermite(float from, float rise, float to, float fall, float share)
    {
        // An infinite slope at either end holds the first value; in the formula below it would
        // give NaN at share 0.
        if (float.IsInfinity(rise) || float.IsInfinity(fall))
            return from;
        var square = share * share;
        var cube = square * share;
        // Yields from at share 0 and to at share 1. From 0 to 1 with flat ends, share 0.25 gives
        // 0.15625.
        return from + (to - from) * (3 * square - 2 * cube) + rise * (cube - 2 * square + share) + fall * (cube - square);
    }

    /// <summary>
    /// The segment that leaves a key has the key's index, the one that arrives has one less.
    /// </summary>
    private float GetSlopeOut(int index) => float.IsNaN(keys[index].SlopeOut) ? GetDefaultSlope(index, index) : keys[index].SlopeOut;

    private float GetSlopeIn(int index) => float.IsNaN(keys[index].SlopeIn) ? GetDefaultSlope(index, index - 1) : keys[index].SlopeIn;

    private float GetDefaultSlope(int index, int segment) => Shape switch
    {
        CurveShape.Straight => GetSegmentSlope(segment),
        CurveShape.Steps => float.PositiveInfinity,
        _ => GetSmoothSlope(index),
    };

    // Flat at the ends and at every peak, so that the curve never runs beyond its keys.
    private float GetSmoothSlope(int index)
    {
        if (index == 0 || index == keys.Length - 1)
            return 0;
        var before = GetSegmentSlope(index - 1);
        var after = GetSegmentSlope(index);
        // The harmonic mean leans towards the flatter side: slopes 1 and 3 give 1.5. The check
        // also keeps the sum from being 0.
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }

    private float GetSegmentSlope(int segment)
    {
        var length = keys[segment + 1].Time - keys[segment].Time;
        // Keys at the same time count as flat instead of dividing by 0.
        return length <= 0 ? 0 : (keys[segment + 1].Value - keys[segment].Value) / length;
    }
}
