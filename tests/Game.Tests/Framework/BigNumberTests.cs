/*
 * Checks how big amounts are shown and calculated. Amounts are held in hundredths, so 150 stands
 * for 1.50. Both tests run through a list of cases, and the first sets the unit symbols before it
 * formats anything.
 */
namespace Pavik.Game.Tests;

public sealed class BigNumberTests
{
    [Fact]
    public void AmountsAreShownInFourCharactersAndAUnit()
    {
        // The keys are powers of ten. Digits are cut and not rounded, so 99999, which is 999.99,
        // shows as 999. Beyond the largest unit the number simply grows, as in 1234567B.
        BigNumExtension.SetBigNumSymbol(new Dictionary<int, string> { [3] = "K", [6] = "M", [9] = "B" });
        (string Value, string Shown)[] cases =
        [
            ("0", "0"), ("5", "0.05"), ("100", "1"), ("150", "1.50"), ("1000", "10"), ("1050", "10.5"), ("99999", "999"),
            ("100000", "1.00K"), ("123456", "1.23K"), ("12345600", "123K"), ("123456700", "1.23M"), ("123456789012345600", "1234567B"),
        ];
        foreach (var (value, shown) in cases)
            Assert.Equal(shown, BigNumExtension.BigToString(BigInteger.Parse(value)));
    }

    /// <summary>
    /// In the OfflineGain case, 100 units of time at 10 each give 1000. The bonus of 5000
    /// ten-thousandths overlaps for 50 of them and adds 250.
    /// </summary>
    [Fact]
    public void BigNumberArithmeticGivesTheExpectedResults()
    {
        (double Expected, double Actual)[] cases =
        [
            (1200, (double)BigNumExtension.GetPowByString("12.9", cutAtPoint: true, times100: true)),
            (0, (double)BigNumExtension.GetPowByString("abc", times100: true)),
            (3, BigNumExtension.GetDigit(123456)),
            (1500, (double)BigNumExtension.MulityWithFloat(1000, 1.5)),
            (-1500, (double)BigNumExtension.MulityWithFloat(1000, -1.5f)),
            (1, (double)BigNumExtension.MulityWithTest(0, 2)),
            (2, BigNumExtension.Division(200, new BigInteger(100))),
            (100f / 33, BigNumExtension.Division(300, new BigInteger(100))),
            (200, (double)BigNumExtension.Division(300, 1.5f)),
            (1_000_000, (double)BigNumExtension.Pow(10000, 2)),
            (1250, (double)BigNumExtension.OfflineGain(0, 100, 10, [new OfflineAdd { starTime = 50, endTime = 150, multiple = 5000 }])),
            (0.3, BigNumExtension.MultiplyFloat(0.1, 3)),
            (0.2, BigNumExtension.ReductDouble(0.3, 0.1)),
        ];
        // Doubles are compared exactly, so 0.1 times 3 must give 0.3, where plain arithmetic gives
        // 0.30000000000000004.
        foreach (var (expected, actual) in cases)
            Assert.Equal(expected, actual);
    }
}
