/*
 * Pins down the exact results of the game's helpers for numbers, curves, patterns, formulas and
 * vectors, including their odd edge cases. Most tests are tables of inputs and expected results
 * passed to static methods. A game run exists for each test, and its log shows whether a failed
 * parse was reported.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class NumberTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A sine is multiplied by 100 and rounded down, so a result a hair below a whole number drops
    /// by one: 180 degrees gives -1 and not 0, and 330 gives -51 although 210 gives -50. Angles
    /// below 0 or above 360 are allowed.
    /// </summary>
    [Fact]
    public void SinesAreWholePercentagesRoundedDown()
    {
        (int Degrees, int Sine)[] cases = [(0, 0), (30, 50), (90, 100), (180, -1), (210, -50), (270, -100), (330, -51), (-90, -100), (450, 100), (-3600, 0)];
        foreach (var (degrees, sine) in cases)
            Assert.Equal(sine, Utils_Mathf.GetSin(degrees));
        Assert.Equal((100, -1), (Utils_Mathf.GetCos(0), Utils_Mathf.GetCos(90)));
    }

    /// <summary>
    /// The formatters differ in how they shorten. GetNumber and OwnedCountFormatter cut digits off,
    /// so 950,000 of 2,000,000 reads 0.9M. BigDataAbbreviation rounds, so 1250 reads 1.3K, and it
    /// picks the unit before rounding, so 999,999 reads 1000.0K. OwnedCountFormatter writes
    /// 1820000/1850000 in full, since both would shorten to 1.8M. ProgressFormatter caps the first
    /// number at the second: 188 of 20 reads 20/20.
    /// </summary>
    [Fact]
    public void NumbersAreRoundedParsedAndAbbreviated()
    {
        (object Expected, object Actual)[] cases =
        [
            (3, Utils_Mathf.RoundToInt(2.5)),
            (-3, Utils_Mathf.RoundToInt(-2.5)),
            (3, Utils_Mathf.RoundToInt(" 2.5 ")),
            (200, Utils_Mathf.UpToTidy(150, 100)),
            (200, Utils_Mathf.UpToTidy(200, 100)),
            (5L, Utils_Mathf.Clamp(3, 5, 1)),
            (1L, Utils_Mathf.Clamp(6, 5, 1)),
            (0, Utils_Mathf.StrToInt("12a")),
            (1000.5f, Utils_Mathf.StrToFloat("1,000.5")),
            (-7.0, Utils_Mathf.ToDouble("7-")),
            ("10000", Utils_String.GetNumber(10_000)),
            ("10K", Utils_String.GetNumber(10_001)),
            ("1234K", Utils_String.GetNumber(1_234_567)),
            ("100M", Utils_String.GetNumber(100_002_000)),
            ("99M/5", OwnedCountFormatter.Format(99_999_160, 5)),
            ("96M/1.8M", OwnedCountFormatter.Format(96_400_000, 1_800_000)),
            ("0.9M/2M", OwnedCountFormatter.Format(950_000, 2_000_000)),
            ("12K/1.8M", OwnedCountFormatter.Format(12_500, 1_800_000)),
            ("2.5M/150K", OwnedCountFormatter.Format(2_500_000, 150_000)),
            ("1820000/1850000", OwnedCountFormatter.Format(1_820_000, 1_850_000)),
            ("3/20", ProgressFormatter.Format(3, 20)),
            ("20/20", ProgressFormatter.Format(188, 20)),
            ("12K/25K", ProgressFormatter.Format(12_500, 25_000)),
            ("2,577", PowerFormatter.Format(2_577)),
            ("11,048", PowerFormatter.Format(11_048)),
            ("+1,020", PowerFormatter.FormatChange(1_020)),
            ("-20", PowerFormatter.FormatChange(-20)),
            ("999", BigDataAbbreviation.IntAbbreviation(999)),
            ("999.5", BigDataAbbreviation.FloatAbbreviation(999.5f)),
            ("0.3", BigDataAbbreviation.FloatAbbreviation(0.25f)),
            ("1K", BigDataAbbreviation.IntAbbreviation(1000)),
            ("1.3K", BigDataAbbreviation.IntAbbreviation(1250)),
            ("1.5K", BigDataAbbreviation.IntAbbreviation(1450)),
            ("2.3M", BigDataAbbreviation.IntAbbreviation(2_250_000)),
            ("-3", BigDataAbbreviation.FloatAbbreviation(-2.5f)),
            ("1.5K", BigDataAbbreviation.IntAbbreviation(1500)),
            ("1000.0K", BigDataAbbreviation.IntAbbreviation(999_999)),
            ("1.2M", BigDataAbbreviation.IntAbbreviation(1_234_567)),
            ("3B", BigDataAbbreviation.FloatAbbreviation(3e9f)),
            ("-1500", BigDataAbbreviation.IntAbbreviation(-1500)),
        ];
        // The values are boxed, so their types must match too: Clamp has to return a long. With
        // its bounds reversed, Clamp tests the first one first: 3 is below 5 and gives 5, while 6
        // passes that test, exceeds 1 and gives 1.
        foreach (var (expected, actual) in cases)
            Assert.Equal(expected, actual);
        // StrToInt returns 0 for a bad text and reports it only in the log.
        Assert.Contains("字符串格式错误 ： 12a", game.LogLines);
        // StrToFloat accepts thousands separators but no exponent.
        Assert.Throws<FormatException>(static () => Utils_Mathf.StrToFloat("1e3"));
        Assert.Throws<FormatException>(static () => Utils_Mathf.RoundToInt(null));
    }

    [Fact]
    public void ACurveBeginsAndEndsAtItsPoints()
    {
        // Three points lie at t = 0, 0.5 and 1. The middle one is 0.25 * (0,0) + 0.5 * (5,10) +
        // 0.25 * (10,0) = (5,5).
        Assert.Equal(
            [Vector3.Zero, new Vector3(5, 5, 0), new Vector3(10, 0, 0)],
            Utils_Mathf.DrawBezier(Vector2.Zero, new Vector2(5, 10), new Vector2(10, 0), 3));
        // A single point is the start, a case in which a step of 1 / (count - 1) would divide by
        // zero.
        Assert.Equal([Vector3.Zero], Utils_Mathf.DrawBezier(Vector2.Zero, Vector2.One, Vector2.One, 1));
    }

    [Fact]
    public void PatternsRecogniseWholeAndDecimalNumbers()
    {
        (string Text, bool IsNumber, bool IsWhole, bool BeginsWithDecimal)[] cases =
            [
                ("+12", true, true, false), ("-7", true, true, false), ("3.25", true, false, true),
                ("1.5x", false, false, true), ("3.", false, false, false), (".5", false, false, false)
            ];
        // Regex_float is bound only to the beginning of the text, so it accepts "1.5x", which the
        // other two reject. A decimal point needs digits on both sides: "3." and ".5" match
        // nothing.
        foreach (var (text, isNumber, isWhole, beginsWithDecimal) in cases)
            Assert.Equal(
                (isNumber, isWhole, beginsWithDecimal),
                (Utils_Regex.Regex_NUM.IsMatch(text), Utils_Regex.Regex_Int.IsMatch(text), Utils_Regex.Regex_IsMatch(Utils_Regex.Regex_float, text)));
    }

    /// <summary>
    /// Only text in square brackets is calculated. The right operand of ^ is the base: 2^3 is 3
    /// squared, 9, and 2^3^2 continues with 2 to the 9th, 512. A quotient has two decimals and is
    /// cut before the next step, so 1/3*3 is 0.33 * 3 = 0.99. Division by zero gives 0.00, and a
    /// bracket without a formula keeps its text.
    /// </summary>
    [Theory]
    [InlineData("a--b", "a+b")]
    [InlineData("[2+3*4]", "14")]
    [InlineData("[(2+3)*4]", "20")]
    [InlineData("[10-4-3]", "3")]
    [InlineData("[2*[3+4]]", "14")]
    [InlineData("x[1+1]y[1+1]", "x2y2")]
    [InlineData("[007]", "7")]
    [InlineData("[2^3]", "9")]
    [InlineData("[2^3^2]", "512")]
    [InlineData("[2.0^3]", "9.00")]
    [InlineData("[10/4]", "2.50")]
    [InlineData("[6/3]", "2.00")]
    [InlineData("[1/3*3]", "0.99")]
    [InlineData("[5/0]", "0.00")]
    [InlineData("[3-5]", "-2")]
    [InlineData("[abc]", "abc")]
    public void FormulasAreWorkedOut(string text, string expected) => Assert.Equal(expected, StrFormulaCalculateUtils.stringConvor(text));

    /// <summary>
    /// A result may be negative, but a formula may not begin with a sign. Spaces, empty brackets
    /// and unpaired brackets fail too. ThrowsAny accepts any exception type, so callers can't rely
    /// on a particular one.
    /// </summary>
    [Theory]
    [InlineData("[-5+3]")]
    [InlineData("[2 * 3]")]
    [InlineData("[]")]
    [InlineData("[1+2)]")]
    [InlineData("[1+2")]
    [InlineData("]1[")]
    public void AFormulaThatMakesNoSenseIsAnError(string text) => Assert.ThrowsAny<Exception>(() => StrFormulaCalculateUtils.stringConvor(text));

    [Fact]
    public void VectorsAreReadFromTexts()
    {
        Assert.Equal(new Vector3(1.5f, 2, -3), TypeCconversion.PraseStringToVector3("(1.5,2,-3)"));
        Assert.Equal([Vector3.Zero, new Vector3(1, 2, 3)], TypeCconversion.PraseStringToVector3Array("(0,0,0)|(1,2,3)")!);
        Assert.Equal([1, -2], TypeCconversion.PraseStringToIntArray("(1,-2)")!);
        // An empty or null text gives a neutral value, and for an array null rather than an empty
        // array.
        Assert.Equal(
            (Vector2.Zero, Quaternion.Identity, null),
            (TypeCconversion.PraseStringToVector2(""), TypeCconversion.PraseStringToQuaternion(null), TypeCconversion.PraseStringToFloatArray("")));
        // A part that is no number throws and doesn't count as zero.
        Assert.Throws<FormatException>(static () => TypeCconversion.PraseStringToVector2("(a,1)"));
    }
}
