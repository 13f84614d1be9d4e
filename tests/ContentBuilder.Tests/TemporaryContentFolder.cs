namespace Pavik.ContentBuilder.Tests;

/// <summary>A small content folder for a game in English and Chinese, and the folder that it is built into.</summary>
internal sealed class TemporaryContentFolder : IDisposable
{
    private readonly string rootFolder = Directory.CreateTempSubdirectory("content").FullName;

    public TemporaryContentFolder() => AddFile("files/ProjectSetting.json", """{ "langLibrary": 5, "defaultLang": 2 }""");

    public string SourceFolder => Path.Combine(rootFolder, "source");

    public string BuiltFolder => Path.Combine(rootFolder, "built");

    /// <summary>The lines that the last build printed; their paths begin at the content folder.</summary>
    public List<string> PrintedLines { get; } = [];

    public TemporaryContentFolder AddFile(string path, string text)
    {
        var file = Path.Combine(SourceFolder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return this;
    }

    public void RemoveFile(string path) => File.Delete(Path.Combine(SourceFolder, path));

    /// <param name="seed">The key of the bundles, if they are to have one.</param>
    public bool Build(string seed = "")
    {
        using var built = new BuildOutputFolder(BuiltFolder);
        PrintedLines.Clear();
        return new ContentBuild(SourceFolder, built, line => PrintedLines.Add(line.Replace(SourceFolder + Path.DirectorySeparatorChar, "")), seed).Run();
    }

    /// <summary>Copies the built content to a program's folder.</summary>
    public void CopyToProgram(string programFolder)
    {
        using var built = new BuildOutputFolder(BuiltFolder);
        ProgramContent.Update(SourceFolder, built, programFolder);
    }

    public string GetBundlePath(string bundle) => Path.Combine(BuiltFolder, AssetStore.BundleFolder, bundle);

    public void Dispose() => Directory.Delete(rootFolder, recursive: true);
}
