/*
 * Checks the static helpers for texts, paths, checksums, XOR and folders against fixed inputs and
 * results. Most text and path helpers share one table of expected and actual values, while version
 * and number checks are theories with one row per case. The GameRun supplies the data folder in
 * which the checksum and folder tests create their files, and it is disposed after each test.
 */
using Ferrox.Tools;

namespace Pavik.Game.Tests;

public sealed class ToolboxTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void StringHelpersSplitMatchAndFormatTexts()
    {
        (object? Expected, object? Actual)[] cases =
        [
            ("txt", StringTools.GetExName("a/b.c.txt")),
            (null, StringTools.GetExName("file.")),
            ("a/b.c", StringTools.RemoveExName("a/b.c.txt")),
            (".txt", StringTools.RemoveExName(".txt")),
            (null, StringTools.GetFirstMatch("abc", "x*")),
            (new[] { "1", "22" }, StringTools.GetAllMatchs("a1b22", "[0-9]+")),
            (null, StringTools.GetAllMatchs("ab", "[0-9]+")),
            ("ab", StringTools.RemoveReturn("a\r\n\rb\n")),
            (null, StringTools.RemoveReturn("")),
            ("a", StringTools.SubstringIndexOf("a.b.c", '.', 0)),
            ("a.b", StringTools.SubstringIndexOf("a.b.c", '.', 5)),
            ("a.b.c", StringTools.SubstringIndexOf("a.b.c", '.', -1)),
            ("xx", StringTools.Format("{0}{0}", "x")),
            ("x{1}", StringTools.Format("{0}{1}", "x")),
            ("{1}", StringTools.Format("{1}", "x", "y")),
            ('b' * 65536 + 'a', StringTools.String2Unicode("ab")),
            (new[] { "a", "", "b" }, Utility.Text.SplitToLines("a\r\n\nb\r")),
            (Array.Empty<string>(), Utility.Text.SplitToLines("")),
            ("Max HP Value", Utility.Text.FieldNameForDisplay("m_MaxHPValue")),
            ("Pavik.Game.Tests.ToolboxTests", Utility.Text.GetFullName<ToolboxTests>("")),
            ("Pavik.Game.Tests.ToolboxTests.a", Utility.Text.GetFullName<ToolboxTests>("a")),
            ("file:///a/b", Utility.Path.GetRemotePath("a", "b")),
            ("http://a/b", Utility.Path.GetRemotePath(@"http:\\a", "b")),
            ("abc.ffffffff.dat", Utility.Path.GetResourceNameWithCrc32AndSuffix("abc", -1)),
        ];
        // The values are held as objects, so one loop can compare texts, arrays, numbers and null;
        // xUnit compares arrays element by element. The number for "ab" is 98 * 65536 + 97 =
        // 6,422,625, with the first character in the low half.
        foreach (var (expected, actual) in cases)
            Assert.Equal(expected, actual);
    }

    /// <summary>
    /// A part is compared as a number, so 10 is above 9 and 3 is below 10. A missing part equals 0,
    /// and an empty version is lower than "1".
    /// </summary>
    [Theory]
    [InlineData("1.2.10", "1.2.9", true)]
    [InlineData("1.2", "1.2.0", false)]
    [InlineData("1.3", "1.10", false)]
    [InlineData("1", "", true)]
    public void VersionsAreComparedAsNumbers(string version, string other, bool isHigher)
        => Assert.Equal(isHigher, StringTools.isNeedUpdata(version, other));

    [Theory]
    [InlineData("-12", true)]
    [InlineData("3.", true)]
    [InlineData("+1", false)]
    [InlineData(".5", false)]
    [InlineData("1e3", false)]
    public void NumbersMayHaveAMinusAndADotButNoPlusOrExponent(string text, bool isNumber) => Assert.Equal(isNumber, StringTools.IsNumber(text));

    [Fact]
    public void ChecksumsFollowTheStandardCrc32()
    {
        var digits = "123456789"u8.ToArray();
        var path = Path.Combine(game.DataFolder, "digits");
        File.WriteAllBytes(path, digits);
        // CBF43926 is the standard check value of CRC-32 for these nine digits; the bytes come
        // with the highest first. A path to a missing file gives four zero bytes instead of an
        // exception.
        Assert.Equal("CBF43926", Convert.ToHexString(Utility.Verifier.GetCrc32(digits)));
        Assert.Equal("CBF43926", Convert.ToHexString(Utility.Verifier.GetCrc32(path)));
        Assert.Equal(new byte[4], Utility.Verifier.GetCrc32(path + "x"));
    }

    [Fact]
    public void XorEncryptionCanBeLimitedToTheFirstBytes()
    {
        Assert.Equal([0xFE, 0xFD, 3], Utility.XorCipher.GetXorBytes([1, 2, 3], [0xFF], 2)!);
        // A limit beyond the end of the data is cut to its length, so 9 changes just the three
        // bytes there are.
        Assert.Equal([0xFE, 0xFD, 0xFC], Utility.XorCipher.GetXorBytes([1, 2, 3], [0xFF], 9)!);
        // Each changed byte turns from 0 into 1, so the sum counts them: 220 of the 300.
        Assert.Equal(220, Utility.XorCipher.GetQuickXorBytes(new byte[300], [1])!.Sum(value => value));
    }

    [Fact]
    public void FoldersWithoutFilesAreRemoved()
    {
        var folder = Path.Combine(game.DataFolder, "a");
        Directory.CreateDirectory(Path.Combine(folder, "b", "c"));
        Directory.CreateDirectory(Path.Combine(folder, "d"));
        File.WriteAllText(Path.Combine(folder, "d", "kept"), "");
        // The result tells whether the folder itself went. Here "d" still holds a file, even if an
        // empty one, so the answer is false, but the empty branch "b/c" is removed all the same.
        Assert.False(Utility.Path.RemoveEmptyDirectory(folder));
        Assert.Equal(["d"], Directory.GetDirectories(folder).Select(Path.GetFileName));
        File.Delete(Path.Combine(folder, "d", "kept"));
        Assert.True(Utility.Path.RemoveEmptyDirectory(folder));
    }
}
