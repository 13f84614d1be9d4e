namespace Pavik.ContentBuilder;

/// <summary>Converts one kind of source files to the bytes that the game loads.</summary>
internal interface IContentImporter
{
    /// <summary>The kind of asset that the game gets from the bytes.</summary>
    AssetKind Kind { get; }

    /// <summary>Whether the file is shared by all sources of this kind in the same folder and its subfolders.</summary>
    bool IsSharedFile(SourceFile file) => false;

    /// <summary>The names of all sprites in an atlas.</summary>
    IEnumerable<string> GetSpriteNames(SourceAsset asset) => asset.AdditionalFiles.Select(AtlasImporter.GetSpriteName);

    /// <summary>Describes everything else on which the bytes depend, apart from the source files and the importer's code.</summary>
    string DescribeExtraDependencies(SourceAsset asset) => "";

    /// <exception cref="ContentException">Says what is wrong and where.</exception>
    byte[] Import(SourceAsset asset);
}
