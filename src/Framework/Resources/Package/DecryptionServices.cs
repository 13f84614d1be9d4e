namespace Ferrox;

/// <summary>Undoes the encryption of a package's bundles.</summary>
public sealed class DecryptionServices
{
    /// <summary>Returns the position in the file at which the bundle begins.</summary>
    public ulong LoadFromFileOffset(string bundleName, string filePath) => (ulong)bundleName.Length;

    public byte[] LoadFromMemory(string bundleName, string filePath) => FileCryptoHelper.ReadFileDecrypted(filePath);

    public Stream LoadFromStream(string bundleName, string filePath) => new BundleStream(filePath, FileMode.Open, FileAccess.Read, FileShare.Read);

    /// <summary>Returns how many bytes of the stream are read at once.</summary>
    public int GetManagedReadBufferSize() => 1024;
}
