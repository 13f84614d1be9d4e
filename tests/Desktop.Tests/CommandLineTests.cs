/*
 * Runs CommandLineParser.Parse on lists of words and checks the options or, where it returns null,
 * the mistake that it names. HelpText is also compared with the table in the readme, so an option
 * has to be listed in both.
 */
namespace Pavik.Desktop.Tests;

public sealed class CommandLineTests
{
    [Fact]
    public void EveryOptionIsRead()
    {
        string[] words =
        [
            "--size", "540x960", "--data", "/saved", "--seed", "7", "--step", "60", "--input", "taps.txt",
            "--shot", "300=menu.png", "--shot", "400=a=b.png", "--horde", "--developer", "--log", "--frames", "600",
        ];

        var options = CommandLineParser.Parse(words, out _)!;

        Assert.Equal((540, 960), options.WindowSize);
        Assert.Equal(Path.GetFullPath("/saved"), options.DataFolder);
        Assert.Equal(7ul, options.Seed);
        Assert.Equal(60, options.FixedFrameRate);
        Assert.Equal("taps.txt", options.InputPlaybackFile);
        // Only the first '=' ends the frame number: '400=a=b.png' means frame 400 and the file
        // 'a=b.png'.
        Assert.Equal([new ScreenshotRequest(300, "menu.png"), new ScreenshotRequest(400, "a=b.png")], options.ScreenshotRequests);
        Assert.Equal(600, options.MaxFrameCount);
        Assert.True(options.StartsHordeBattle && options.IsDeveloperMode && options.IsVerbose);
    }

    [Fact]
    public void TheReadmeListsEveryOption()
    {
        var readme = File.ReadLines(Path.Combine(Programs.CheckoutFolder, "README.md"));
        var guide = readme.Where(static line => line.StartsWith("| `--", StringComparison.Ordinal)).Select(static line => line.Split('`')[1]);
        // The option stands in columns 2 to 23 of a help line and between the first two backticks
        // of a readme row, and the order must agree too. A help line of fewer than 24 characters
        // would make the slice throw.
        Assert.Equal(CommandLineParser.HelpText.Split('\n').Select(static line => line[2..24].TrimEnd()), guide);
    }

    [Theory]
    [InlineData("local")]
    [InlineData("none", "--seed", "7")]
    [InlineData("none", "--step", "60")]
    [InlineData("google", "--step", "60", "--server", "google")]
    public void RunsWithASeedOrStepUseNoServerByDefault(string server, params string[] words)
        => Assert.Equal(server, CommandLineParser.Parse(words, out _)!.ServerNameOrDefault);

    [Theory]
    [InlineData("--speed", "2")]
    [InlineData("menu.png")]
    [InlineData("--size")]
    [InlineData("--size", "540")]
    [InlineData("--size", "0x960")]
    [InlineData("--size", "540x100000")]
    [InlineData("--seed", "-1")]
    [InlineData("--step", "0")]
    [InlineData("--shot", "menu.png")]
    [InlineData("--shot", "300=")]
    [InlineData("--frames", "many")]
    [InlineData("--data", "")]
    public void AnInvalidArgumentIsNamedInTheError(params string[] words)
    {
        Assert.Null(CommandLineParser.Parse(words, out var mistake));
        // The first word has to appear in the message even where the value after it is wrong, as
        // in '--size 0x960'.
        Assert.Contains(words[0], mistake);
    }
}
