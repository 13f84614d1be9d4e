/*
 * Reads the C# sources as text and compares each file of event constants with the code that uses
 * them. A marker comment splits the file: constants above it must be used somewhere under src,
 * those below it must not.
 */
using System.Text.RegularExpressions;

namespace Pavik.Desktop.Tests;

/// <summary>Checks the list of the game's events in which developers look them up.</summary>
public sealed class EventListTests
{
    [Theory]
    [InlineData("Game/Basics/Constants/MyGlobalEventType.cs")]
    [InlineData("Framework/Kernel/GlobalEventType.cs")]
    [InlineData("Framework/Net/Session/GlobalEventType.cs")]
    public void UsedEventsAreDocumentedAndUnusedEventsAreListedApart(string file)
    {
        var source = Path.Combine(Programs.CheckoutFolder, "src");
        var list = File.ReadAllText(Path.Combine(source, file)).ReplaceLineEndings("\n");
        var living = list.Split("    // Nothing sends these events or listens to them.\n")[0];
        // Up to the heading for countdowns, the line before each public constant has to end a
        // summary.
        Assert.DoesNotMatch(@"(?<!</summary>)\n    public const", living.Split("    // Names of countdowns")[0]);

        var used = Directory.EnumerateFiles(source, "*.cs", SearchOption.AllDirectories)
            .SelectMany(code => FindNames($@"\b{Path.GetFileNameWithoutExtension(file)}\.(\w+)", File.ReadAllText(code)));
        // Intersect keeps only the names that this file declares, because a use of GlobalEventType
        // may belong to either of the two files with that name.
        Assert.Equal(FindEventNames(living).Order(), FindEventNames(list).Intersect(used).Order());
    }

    private static IEnumerable<string> FindEventNames(string list) => FindNames(@"const string (\w+)", list);

    private static IEnumerable<string> FindNames(string pattern, string text) => Regex.Matches(text, pattern).Select(static match => match.Groups[1].Value);
}
