using System.Globalization;

namespace Ferrox;

/// <summary>Calculates with very large amounts and writes them as texts. The amounts are counted in hundredths: 150 means 1.50.</summary>
public static class BigNumExtension
{
    private const int HundredthsPerUnit = 100;
    private const int MaxDisplayedCharacters = 4;
    private const int FactorPrecision = 10_000_000;
    private const int BonusDivisor = 10_000;

    private static string[]? unitSymbols;
    private static int unitStep;

    /// <summary>Sets the symbols of the units in their order. The first key is the number of digits between two units.</summary>
    public static void SetBigNumSymbol(Dictionary<int, string> table)
    {
        unitSymbols = [.. table.Values];
        unitStep = table.Keys.First();
    }

    /// <summary>Reads an amount; 0 if the text is not a whole number.</summary>
    /// <param name="times100">Whether the text is a plain amount, which has to be converted to hundredths.</param>
    public static BigInteger GetPowByString(string? text, bool times100)
    {
        BigInteger.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value);
        return times100 ? value * HundredthsPerUnit : value;
    }

    /// <param name="cutAtPoint">Whether to ignore the dot and everything behind it.</param>
    public static BigInteger GetPowByString(string? text, bool cutAtPoint, bool times100)
        => GetPowByString(cutAtPoint ? text?.Split('.')[0] : text, times100);

    /// <summary>The number of digits of the whole part, minus 1.</summary>
    public static int GetDigit(BigInteger value) => ToDigits(value / HundredthsPerUnit).Length - 1;

    /// <summary>Writes an amount with at most four characters and a unit. The digits are cut off and not rounded.</summary>
    public static string BigToString(BigInteger value)
    {
        if (unitSymbols is null)
        {
            CLog.Warning("大数据表未配置");
            return "";
        }

        if (value.IsZero)
            return "0";
        var digits = ToDigits(value);
        var (number, unit) = digits.Length > unitStep + 2 ? FormatWithUnit(ToDigits(value / HundredthsPerUnit), unitSymbols) : (FormatHundredths(digits), "");

        // A dot at the end is always removed. Small amounts also lose a fraction that is all zeros.
        var point = number.IndexOf('.');
        if (point >= 0 && number.AsSpan(point + 1).Trim('0').IsEmpty && (digits.Length <= 5 || point == number.Length - 1))
            number = number[..point];
        return number + unit;
    }

    /// <summary>Multiplies the amount by the factor. Only 7 significant digits of the factor count.</summary>
    public static BigInteger MulityWithFloat(BigInteger value, float factor) => Multiply(value, factor, "G7");

    /// <summary>Multiplies the amount by the factor. Only 15 significant digits of the factor count.</summary>
    public static BigInteger MulityWithFloat(BigInteger value, double factor) => Multiply(value, factor, "G15");

    /// <summary>Multiplies the amount by the factor, of which only 7 decimals count. If the result would be 0, it is 1.</summary>
    public static BigInteger MulityWithTest(BigInteger value, float factor)
    {
        var product = value * (long)(factor * FactorPrecision) / FactorPrecision;
        return product.IsZero ? 1 : product;
    }

    /// <summary>The first amount divided by the second; 0 if one of them is 0.</summary>
    public static float Division(BigInteger value, BigInteger divisor)
        => value.IsZero || divisor.IsZero ? 0 : HundredthsPerUnit / (float)(divisor * HundredthsPerUnit / value);

    /// <summary>Divides by a number of which only 2 decimals count.</summary>
    public static BigInteger Division(BigInteger value, float divisor) => value * HundredthsPerUnit / (int)(divisor * HundredthsPerUnit);

    /// <summary>Raises the amount to a power. Only the first three digits of the amount are used.</summary>
    public static BigInteger Pow(BigInteger value, float exponent)
    {
        var digits = ToDigits(value / HundredthsPerUnit);
        var padded = digits.PadRight(3, '0');
        var mantissa = float.Parse($"{padded[0]}.{padded[1..3]}", CultureInfo.InvariantCulture);
        var power = (digits.Length - 1) * (double)exponent;
        var wholePower = (int)power;
        var factor = (float)Math.Pow(mantissa, exponent) * Math.Pow(10, (float)(power - wholePower));
        return MulityWithFloat(BigInteger.Pow(10, wholePower), (float)factor) * HundredthsPerUnit;
    }

    /// <summary>Returns the income between two times, which are given in seconds. During the given windows of time, the income is higher.</summary>
    public static BigInteger OfflineGain(int start, int end, BigInteger perSecond, IEnumerable<OfflineAdd> windows)
    {
        var bonus = BigInteger.Zero;
        foreach (var window in windows)
        {
            if (start >= window.endTime || window.starTime >= end)
                continue;
            if (window.starTime >= window.endTime)
                Log.Warning("离线增量收益结束时间不能小于开始时间");
            else
                bonus += (Math.Min(end, window.endTime) - Math.Max(start, window.starTime)) * perSecond * window.multiple;
        }

        return (end - start) * perSecond + bonus / BonusDivisor;
    }

    /// <summary>Multiplies without the rounding errors of binary numbers, so that 0.1 times 3 is exactly 0.3.</summary>
    public static double MultiplyFloat(double value, double factor) => (double)((decimal)value * (decimal)factor);

    /// <summary>Subtracts without the rounding errors of binary numbers, so that 0.3 minus 0.1 is exactly 0.2.</summary>
    public static double ReductDouble(double value, double subtrahend) => (double)((decimal)value - (decimal)subtrahend);

    private static string ToDigits(BigInteger value) => value.ToString(CultureInfo.InvariantCulture);

    private static (string Number, string Unit) FormatWithUnit(string whole, string[] symbols)
    {
        // If the number is too large even for the last unit, all its whole digits are shown.
        var steps = Math.Min((whole.Length - 1) / unitStep, symbols.Length);
        var point = whole.Length - steps * unitStep;
        return (whole.Insert(point, ".")[..Math.Clamp(MaxDisplayedCharacters, point, whole.Length + 1)], symbols[steps - 1]);
    }

    private static string FormatHundredths(string digits)
    {
        var number = digits.PadLeft(2, '0').Insert(Math.Max(0, digits.Length - 2), ".");
        return number.PadLeft(MaxDisplayedCharacters, '0')[..MaxDisplayedCharacters];
    }

    private static BigInteger Multiply<T>(BigInteger value, T factor, string form) where T : struct, IFloatingPointIeee754<T>, IMinMaxValue<T>
    {
        if (T.IsInfinity(factor))
            factor = T.MaxValue;
        var text = factor.ToString(form, CultureInfo.InvariantCulture);
        if (text.Contains('E'))
            text = factor.ToString("F2", CultureInfo.InvariantCulture);
        var decimals = text.Contains('.') ? text.Length - text.IndexOf('.') - 1 : 0;
        return value * BigInteger.Parse(text.Replace(".", ""), CultureInfo.InvariantCulture) / BigInteger.Pow(10, decimals);
    }
}
