using System.Globalization;

namespace Ferrox;

/// <summary>Amounts beyond every number type, counted in hundredths: 150 is 1.50.</summary>
public static class BigNumExtension
{
    private const int Hundredths = 100;
    private const int ShownCharacters = 4;
    private const int FactorPrecision = 10_000_000;
    private const int WholeMultiple = 10_000;

    private static string[]? unitSymbols;
    private static int unitStep;

    /// <summary>Sets the symbols of the units in their order; the first key says how many digits one step covers.</summary>
    public static void SetBigNumSymbol(Dictionary<int, string> table)
    {
        unitSymbols = [.. table.Values];
        unitStep = table.Keys.First();
    }

    /// <summary>0 for a text that is no whole number.</summary>
    /// <param name="times100">Turns a plain amount into hundredths.</param>
    public static BigInteger GetPowByString(string? text, bool times100)
    {
        BigInteger.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value);
        return times100 ? value * Hundredths : value;
    }

    /// <param name="cutAtPoint">Leaves out the dot and what follows it.</param>
    public static BigInteger GetPowByString(string? text, bool cutAtPoint, bool times100)
        => GetPowByString(cutAtPoint ? text?.Split('.')[0] : text, times100);

    /// <summary>The power of ten of the whole part.</summary>
    public static int GetDigit(BigInteger value) => Digits(value / Hundredths).Length - 1;

    /// <summary>Four characters at the most and a unit, cut and never rounded.</summary>
    public static string BigToString(BigInteger value)
    {
        if (unitSymbols is null)
        {
            CLog.Warning("大数据表未配置");
            return "";
        }

        if (value.IsZero)
            return "0";
        var digits = Digits(value);
        var (number, unit) = digits.Length > unitStep + 2 ? InUnits(Digits(value / Hundredths), unitSymbols) : (InHundredths(digits), "");

        // Small amounts drop a fraction of nothing but zeros; a dot at the end always goes.
        var point = number.IndexOf('.');
        if (point >= 0 && number.AsSpan(point + 1).Trim('0').IsEmpty && (digits.Length <= 5 || point == number.Length - 1))
            number = number[..point];
        return number + unit;
    }

    /// <summary>Keeps 7 significant digits of the factor.</summary>
    public static BigInteger MulityWithFloat(BigInteger value, float factor) => Multiply(value, factor, "G7");

    /// <summary>Keeps 15 significant digits of the factor.</summary>
    public static BigInteger MulityWithFloat(BigInteger value, double factor) => Multiply(value, factor, "G15");

    /// <summary>Keeps 7 decimals of the factor, and gives at least 1.</summary>
    public static BigInteger MulityWithTest(BigInteger value, float factor)
    {
        var product = value * (long)(factor * FactorPrecision) / FactorPrecision;
        return product.IsZero ? 1 : product;
    }

    /// <summary>How many times the second amount goes into the first; 0 when one of them is 0.</summary>
    public static float Division(BigInteger value, BigInteger divisor)
        => value.IsZero || divisor.IsZero ? 0 : Hundredths / (float)(divisor * Hundredths / value);

    /// <summary>Keeps 2 decimals of the divisor.</summary>
    public static BigInteger Division(BigInteger value, float divisor) => value * Hundredths / (int)(divisor * Hundredths);

    /// <summary>The amount to that power, exact to three digits.</summary>
    public static BigInteger Pow(BigInteger value, float exponent)
    {
        var digits = Digits(value / Hundredths);
        var padded = digits.PadRight(3, '0');
        var mantissa = float.Parse($"{padded[0]}.{padded[1..3]}", CultureInfo.InvariantCulture);
        var power = (digits.Length - 1) * (double)exponent;
        var wholePower = (int)power;
        var factor = (float)Math.Pow(mantissa, exponent) * Math.Pow(10, (float)(power - wholePower));
        return MulityWithFloat(BigInteger.Pow(10, wholePower), (float)factor) * Hundredths;
    }

    /// <summary>What comes in from start to end, times in seconds, with more in some windows.</summary>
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

        return (end - start) * perSecond + bonus / WholeMultiple;
    }

    /// <summary>Without the traces that binary fractions leave: 0.1 times 3 is 0.3.</summary>
    public static double MultiplyFloat(double value, double factor) => (double)((decimal)value * (decimal)factor);

    /// <inheritdoc cref="MultiplyFloat"/>
    public static double ReductDouble(double value, double subtrahend) => (double)((decimal)value - (decimal)subtrahend);

    private static string Digits(BigInteger value) => value.ToString(CultureInfo.InvariantCulture);

    private static (string Number, string Unit) InUnits(string whole, string[] symbols)
    {
        // Beyond the last unit the number grows longer in place of telling too little.
        var steps = Math.Min((whole.Length - 1) / unitStep, symbols.Length);
        var point = whole.Length - steps * unitStep;
        return (whole.Insert(point, ".")[..Math.Clamp(ShownCharacters, point, whole.Length + 1)], symbols[steps - 1]);
    }

    private static string InHundredths(string digits)
    {
        var number = digits.PadLeft(2, '0').Insert(Math.Max(0, digits.Length - 2), ".");
        return number.PadLeft(ShownCharacters, '0')[..ShownCharacters];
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
