namespace Pavik.ContentBuilder;

/// <summary>Finds the importer for each source file.</summary>
internal static class ImporterRegistry
{
    public static readonly IContentImporter Atlas = new AtlasImporter();

    public static readonly IContentImporter BattleDrawing = new LayeredDrawingImporter(fights: true);

    // WrittenEnding is the ending that references use: none for most assets, and for texts the one that the game asks for.
    private static readonly (string Ending, string WrittenEnding, IContentImporter Importer)[] ImportersByExtension =
    [
        (".prefab.xml", "", new CopyImporter(AssetKinds.Template)),
        (".scene.xml", "", new CopyImporter(AssetKinds.Scene)),
        (".mat.xml", "", new CopyImporter(AssetKinds.Material)),
        (".asset.xml", "", new CopyImporter(AssetKinds.Data)),
        (LayeredDrawingImporter.FileExtension, "", new LayeredDrawingImporter()),
        (".svg", "", new TextureImporter()),
        (".sound.xml", "", new SoundImporter()),
        (".music.xml", "", new MusicImporter()),
        (".table.js", ".txt", new TableScriptImporter()),
        (".txt", ".txt", new TextFileImporter()),
    ];

    private static readonly IContentImporter PlainText = new CopyImporter(AssetKinds.Text);

    /// <summary>Whether the file is only used by other source files, and is not an asset itself.</summary>
    public static bool IsSharedFile(SourceFile file) => ImportersByExtension.Any(entry => entry.Importer.IsSharedFile(file));

    /// <summary>The importer for a file, and the path with which references name the asset.</summary>
    public static (IContentImporter Importer, string Path) FindImporter(SourceFile file)
    {
        foreach (var (ending, writtenEnding, importer) in ImportersByExtension)
            if (file.Path.EndsWith(ending, StringComparison.OrdinalIgnoreCase))
                return (importer, file.Path[..^ending.Length] + writtenEnding);
        return (PlainText, file.Path);
    }
}
