namespace Ferrox;

/// <summary>What a file was last saved with, to tell whether saving again would change anything.</summary>
internal readonly record struct SavedText
{
    private readonly string path;
    private readonly string digest;

    public SavedText(string path, string text) => (this.path, digest) = (path, MD5Utils.MD5(text));

    /// <summary>Whether the file is still there and saving the other text would only repeat it; an unknown digest equals none.</summary>
    public bool Covers(SavedText next) => next.digest.Length > 0 && this == next && File.Exists(path);
}
