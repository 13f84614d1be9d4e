namespace Ferrox;

/// <summary>Undoes what the package's encryption did to the stored bundles.</summary>
public sealed class DecryptionServices
{
    /// <summary>Where the bundle begins in its file.</summary>
    public ulong LoadFromFileOffset(string bundleName, string filePath) => (ulong)bundleName.Length;

    public byte[] LoadFromMemory(string bundleName, string filePath) => FileCryptoHelper.ReadFileDecrypted(filePath);

    public Stream LoadFromStream(string bundleName, string filePath) => new BundleStream(filePath, FileMode.Open, FileAccess.Read, FileShare.Read);

    /// <summary>The size of the pieces in which the stream is read.</summary>
    public int GetManagedReadBufferSize() => 1024;
}
