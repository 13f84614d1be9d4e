using System.Globalization;

namespace Proj_pavik;

/// <summary>Whole-number angles, curves, rounding and the reading of numbers, each in the one way that the whole game shares.</summary>
public static class Utils_Mathf
{
    private const int SineOffset = 128;
    private static readonly byte[] SinDic = MakeSines();

    /// <summary>The sine of whole degrees times 100, rounded down.</summary>
    public static int GetSin(int angle) => SinDic[(angle % 360 + 360) % 360] - SineOffset;

    /// <summary>The cosine of whole degrees times 100, rounded down.</summary>
    public static int GetCos(int angle) => GetSin(angle + 90);

    /// <summary>Points on the curve from start to end that the control point pulls at.</summary>
    public static List<Vector3> DrawBezier(Vector2 start, Vector2 control, Vector2 end, int count)
    {
        var points = new List<Vector3>(Math.Max(0, count));
        for (var i = 0; i < count; i++)
        {
            var t = i / (float)Math.Max(1, count - 1);
            points.Add(new Vector3(start + 2 * t * (control - start) + t * t * (start + end - 2 * control), 0));
        }

        return points;
    }

    /// <summary>A number from the vector's x to its y, both included.</summary>
    public static float Range(Vector2 range) => Randomness.Shared.Range(range.X, range.Y);

    /// <summary>A half rounds away from zero.</summary>
    public static int RoundToInt(double value) => (int)Math.Round(value, MidpointRounding.AwayFromZero);

    /// <inheritdoc cref="RoundToInt(double)"/>
    /// <exception cref="FormatException">The text is no number.</exception>
    public static int RoundToInt(string? text) => RoundToInt(StrToFloat(text));

    /// <inheritdoc cref="RoundToInt(double)"/>
    public static long RoundToLong(float value) => (long)Math.Round((double)value, MidpointRounding.AwayFromZero);

    /// <summary>Takes limits that contradict each other.</summary>
    public static long Clamp(long value, long minimum, long maximum) => value < minimum ? minimum : value > maximum ? maximum : value;

    /// <summary>The next multiple of the step, or the value itself if it is one.</summary>
    public static int UpToTidy(int value, int step) => value % step == 0 ? value : value + step - value % step;

    /// <summary>0, and one log line, for what is no whole number.</summary>
    public static int StrToInt(string? text)
    {
        if (int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value))
            return value;
        Log.Info("字符串格式错误 ： " + text);
        return 0;
    }

    /// <exception cref="FormatException">The text is no number; exponents are not taken.</exception>
    public static float StrToFloat(string? text) => float.Parse(text ?? "", NumberStyles.Number, CultureInfo.InvariantCulture);

    /// <inheritdoc cref="StrToFloat"/>
    public static double ToDouble(string? text) => double.Parse(text ?? "", NumberStyles.Number, CultureInfo.InvariantCulture);

    public static float ToSingle(double value) => (float)value;

    private static byte[] MakeSines()
    {
        var sines = new byte[360];
        for (var degrees = 0; degrees < sines.Length; degrees++)
            sines[degrees] = (byte)(MathF.Sin(degrees * 0.017453292f) * 100 + SineOffset);
        return sines;
    }
}
