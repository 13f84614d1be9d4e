namespace Pavik.ContentBuilder;

/// <summary>A bundle as it was written: what it was built from, and the file's own sum and size.</summary>
internal sealed record BuiltBundle(string Name, string SourceSum, string FileSum, long Size);
