namespace Pavik.ContentBuilder;

/// <summary>A file below the content folder.</summary>
/// <param name="Path">From the folder of its bundles on, with slashes; messages and bundle names come from it.</param>
internal sealed record SourceFile(string FullPath, string Path)
{
    public string Name => System.IO.Path.GetFileName(Path);

    public byte[] Read() => File.ReadAllBytes(FullPath);
}
