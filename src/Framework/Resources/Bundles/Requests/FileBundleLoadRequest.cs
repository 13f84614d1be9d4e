namespace AssetBundles;

/// <summary>Opens a bundle in its file, behind the bytes that may precede it.</summary>
internal sealed class FileBundleLoadRequest : BundleLoadRequest
{
    public FileBundleLoadRequest(string path, long offset) => Bundle.OpenAsync(path, offset, Fail).Then(Finish);
}
