using System.Globalization;

namespace Proj_pavik;

/// <summary>Calculations that must be the same in the whole game: sines of whole degrees, curves, rounding, and reading numbers from texts.</summary>
public static class Utils_Mathf
{
    private const int SineOffset = 128;
    private static readonly byte[] SinDic = CreateSineTable();

    /// <summary>Returns the sine of an angle in whole degrees, times 100 and rounded down.</summary>
    public static int GetSin(int angle) => SinDic[(angle % 360 + 360) % 360] - SineOffset;

    /// <summary>Returns the cosine of an angle in whole degrees, times 100 and rounded down.</summary>
    public static int GetCos(int angle) => GetSin(angle + 90);

    /// <summary>Calculates points on a Bézier curve with one control point.</summary>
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

    /// <summary>Returns a random number from the vector's X to its Y.</summary>
    public static float Range(Vector2 range) => Randomness.Shared.Range(range.X, range.Y);

    /// <summary>Rounds to the nearest whole number, and halves away from zero.</summary>
    public static int RoundToInt(double value) => (int)Math.Round(value, MidpointRounding.AwayFromZero);

    /// <inheritdoc cref="RoundToInt(double)"/>
    /// <exception cref="FormatException">The text is no number.</exception>
    public static int RoundToInt(string? text) => RoundToInt(StrToFloat(text));

    /// <inheritdoc cref="RoundToInt(double)"/>
    public static long RoundToLong(float value) => (long)Math.Round((double)value, MidpointRounding.AwayFromZero);

    /// <summary>Limits a value to a range. Unlike Math.Clamp, it doesn't throw if the minimum is above the maximum.</summary>
    public static long Clamp(long value, long minimum, long maximum) => value < minimum ? minimum : Math.Min(value, maximum);

    /// <summary>Rounds a value up to a multiple of the step.</summary>
    public static int UpToTidy(int value, int step) => value % step == 0 ? value : value + step - value % step;

    /// <summary>Reads a whole number from a text. If the text isn't one, logs that and returns 0.</summary>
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

    private static byte[] CreateSineTable()
    {
        var sines = new byte[360];
        for (var degrees = 0; degrees < sines.Length; degrees++)
            sines[degrees] = (byte)(MathF.Sin(degrees * 0.017453292f) * 100 + SineOffset);
        return sines;
    }
}
