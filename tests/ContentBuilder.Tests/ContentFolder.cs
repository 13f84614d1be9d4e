namespace Pavik.ContentBuilder.Tests;

/// <summary>A small content folder for a game in English and Chinese, and the folder that it is built into.</summary>
internal sealed class ContentFolder : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("content").FullName;

    public ContentFolder() => Add("files/ProjectSetting.json", """{ "langLibrary": 5, "defaultLang": 2 }""");

    public string Source => Path.Combine(folder, "source");

    public string Built => Path.Combine(folder, "built");

    /// <summary>The lines that the last build printed; their paths begin at the content folder.</summary>
    public List<string> Lines { get; } = [];

    public ContentFolder Add(string path, string text)
    {
        var file = Path.Combine(Source, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return this;
    }

    public void Remove(string path) => File.Delete(Path.Combine(Source, path));

    /// <param name="seed">The key of the bundles, if they are to have one.</param>
    public bool Build(string seed = "")
    {
        using var built = new BuildOutputFolder(Built);
        Lines.Clear();
        return new ContentBuild(Source, built, line => Lines.Add(line.Replace(Source + Path.DirectorySeparatorChar, "")), seed).Run();
    }

    /// <summary>Copies the built content to a program's folder.</summary>
    public void Bring(string programFolder)
    {
        using var built = new BuildOutputFolder(Built);
        ProgramContent.Update(Source, built, programFolder);
    }

    public string PathOf(string bundle) => Path.Combine(Built, AssetStore.BundleFolder, bundle);

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
