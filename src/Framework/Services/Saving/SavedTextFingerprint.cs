namespace Ferrox;

/// <summary>Remembers the text with which a file was last saved, so that the same text is not saved again.</summary>
internal readonly record struct SavedTextFingerprint
{
    private readonly string path;
    private readonly string digest;

    public SavedTextFingerprint(string path, string text) => (this.path, digest) = (path, MD5Utils.MD5(text));

    /// <summary>Whether the file still exists and already has the next text, so that it need not be saved again.</summary>
    public bool IsUpToDateWith(SavedTextFingerprint next) => next.digest.Length > 0 && this == next && File.Exists(path);
}
