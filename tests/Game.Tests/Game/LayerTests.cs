/*
 * Reads the game's source files as text and fails if one that declares a general-purpose namespace
 * also mentions the game's own namespace.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Pavik.Game.Tests;

public sealed partial class LayerTests
{
    /// <summary>The framework, the platform layer and the loaders serve any game.</summary>
    [Fact]
    public void WhatServesAnyGameNamesNone()
    {
        var sources = Directory.EnumerateFiles(SourceFolder(), "*.cs", SearchOption.AllDirectories)
            .Where(static path => !path.Contains("/obj/") && !path.Contains(@"\obj\")).ToArray();
        var guilty = sources.Where(static path => File.ReadAllText(path) is var text && ForAnyGame.IsMatch(text) && text.Contains("Proj_pavik"));

        // A wrong folder would yield no files and let the check below pass without testing
        // anything.
        Assert.NotEmpty(sources);
        Assert.Empty(guilty);
    }

    /// <summary>
    /// The compiler fills in this file's path. Four steps up from it lead past the file name and
    /// three folders to the root of the repository.
    /// </summary>
    private static string SourceFolder([CallerFilePath] string thisFile = "") => Path.Combine(thisFile, "../../../../src/Game");

    [GeneratedRegex(@"^namespace (Ferrox|VexaSDK|AssetBundles)\b", RegexOptions.Multiline)]
    private static partial Regex ForAnyGame { get; }
}
