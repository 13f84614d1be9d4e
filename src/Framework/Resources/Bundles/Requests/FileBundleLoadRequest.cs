namespace AssetBundles;

/// <summary>Opens a bundle directly in its file, and skips the extra bytes that may stand at the file's beginning.</summary>
internal sealed class FileBundleLoadRequest : BundleLoadRequest
{
    public FileBundleLoadRequest(string path, long offset) => Bundle.OpenAsync(path, offset, SetError).Then(Finish);
}
