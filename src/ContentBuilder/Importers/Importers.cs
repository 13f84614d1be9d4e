namespace Pavik.ContentBuilder;

/// <summary>Which importer takes which file.</summary>
internal static class Importers
{
    public static readonly IContentImporter Atlas = new AtlasImporter();

    private static readonly (string Ending, IContentImporter Importer)[] ByEnding =
    [
        (".prefab.xml", new PlainImporter(AssetKinds.Template)),
        (".scene.xml", new PlainImporter(AssetKinds.Scene)),
        (".mat.xml", new PlainImporter(AssetKinds.Material)),
        (".asset.xml", new PlainImporter(AssetKinds.Data)),
        (".svg", new TextureImporter()),
        (".sound.xml", new SoundImporter()),
        (".music.xml", new MusicImporter()),
        (".txt", new TableImporter()),
    ];

    /// <summary>Files of these names are no assets of their own.</summary>
    public static readonly IReadOnlyList<string> SharedNames = [.. ByEnding.Select(entry => entry.Importer.SharedName).OfType<string>()];

    private static readonly IContentImporter Plain = new PlainImporter(AssetKinds.Text);

    /// <summary>The importer, and the file's path as references write it: only plain texts keep their ending.</summary>
    public static (IContentImporter Importer, string Path) For(SourceFile file)
    {
        foreach (var (ending, importer) in ByEnding)
            if (file.Path.EndsWith(ending, StringComparison.OrdinalIgnoreCase))
                return (importer, importer.Kind == AssetKinds.Text ? file.Path : file.Path[..^ending.Length]);
        return (Plain, file.Path);
    }
}
