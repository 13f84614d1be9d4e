namespace Pavik.ContentBuilder;

/// <summary>A bundle that was written: the checksum of its sources, and the checksum and size of its file.</summary>
internal sealed record BuiltBundle(string Name, string SourceChecksum, string FileChecksum, long Size);
