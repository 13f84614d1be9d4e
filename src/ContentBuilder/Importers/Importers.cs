namespace Pavik.ContentBuilder;

/// <summary>Finds the importer for each source file.</summary>
internal static class Importers
{
    public static readonly IContentImporter Atlas = new AtlasImporter();

    public static readonly IContentImporter Fighter = new LayeredDrawingImporter(fights: true);

    // WrittenEnding is the ending that references use: none for most assets, and for texts the one that the game asks for.
    private static readonly (string Ending, string WrittenEnding, IContentImporter Importer)[] ByEnding =
    [
        (".prefab.xml", "", new PlainImporter(AssetKinds.Template)),
        (".scene.xml", "", new PlainImporter(AssetKinds.Scene)),
        (".mat.xml", "", new PlainImporter(AssetKinds.Material)),
        (".asset.xml", "", new PlainImporter(AssetKinds.Data)),
        (LayeredDrawingImporter.Ending, "", new LayeredDrawingImporter()),
        (".svg", "", new TextureImporter()),
        (".sound.xml", "", new SoundImporter()),
        (".music.xml", "", new MusicImporter()),
        (".table.js", ".txt", new TableScriptImporter()),
        (".txt", ".txt", new TableImporter()),
    ];

    private static readonly IContentImporter Plain = new PlainImporter(AssetKinds.Text);

    /// <summary>Whether the file is only used by other source files, and is not an asset itself.</summary>
    public static bool IsShared(SourceFile file) => ByEnding.Any(entry => entry.Importer.IsShared(file));

    /// <summary>The importer for a file, and the path with which references name the asset.</summary>
    public static (IContentImporter Importer, string Path) For(SourceFile file)
    {
        foreach (var (ending, writtenEnding, importer) in ByEnding)
            if (file.Path.EndsWith(ending, StringComparison.OrdinalIgnoreCase))
                return (importer, file.Path[..^ending.Length] + writtenEnding);
        return (Plain, file.Path);
    }
}
