namespace Pavik.ContentBuilder;

/// <summary>Turns one sort of source file into the bytes that the game loads.</summary>
internal interface IContentImporter
{
    /// <summary>What the game reads the bytes as.</summary>
    AssetKind Kind { get; }

    /// <summary>Whether that file serves all sources of the sort that lie beside and below it.</summary>
    bool IsShared(SourceFile file) => false;

    /// <summary>The names of all sprites in an atlas.</summary>
    IEnumerable<string> SpritesOf(SourceAsset asset) => asset.Parts.Select(AtlasImporter.SpriteName);

    /// <summary>What the bytes depend on beside the source's files and the importer itself.</summary>
    string FactsFor(SourceAsset asset) => "";

    /// <exception cref="ContentException">Says what is wrong and where.</exception>
    byte[] Import(SourceAsset asset);
}
