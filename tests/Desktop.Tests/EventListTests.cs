using System.Text.RegularExpressions;

namespace Pavik.Desktop.Tests;

/// <summary>What developers read of the game's events.</summary>
public sealed class EventListTests
{
    [Fact]
    public void EachEventSaysWhatItCarriesAndTheUnusedStandLast()
    {
        var game = Path.Combine(Programs.Checkout, "src/Game");
        var list = File.ReadAllText(Path.Combine(game, "Basics/Constants/MyGlobalEventType.cs")).ReplaceLineEndings("\n");
        if (list.Split("\n    // ") is not [.. var events, var countdowns, var unused])
            throw new InvalidDataException("The list has no groups.");

        Assert.All(events, static group => Assert.DoesNotMatch(@"(?<!</summary>)\n    public const", group));
        Assert.StartsWith("Names of countdowns", countdowns);
        Assert.StartsWith("Neither sent nor heard", unused);
        var used = Directory.EnumerateFiles(game, "*.cs", SearchOption.AllDirectories).SelectMany(static file => Find(@"\bMyGlobalEventType\.(\w+)", File.ReadAllText(file)));
        Assert.Equal(Find(@"const string (\w+)", list).Except(Find(@"const string (\w+)", unused)).Order(), used.Distinct().Order());
    }

    private static IEnumerable<string> Find(string pattern, string text) => Regex.Matches(text, pattern).Select(static match => match.Groups[1].Value);
}
