namespace Ferrox;

/// <summary>Stores bundles with each byte changed by a key, so that only a <see cref="BundleStream"/> can read them.</summary>
public sealed class FileStreamEncryption : IBundleEncryption
{
    public (BundleLoadMethod Method, byte[] Bytes) Encrypt(string bundleName, string filePath)
    {
        var bytes = File.ReadAllBytes(filePath);
        BundleStream.ApplyKey(bytes);
        return (BundleLoadMethod.Stream, bytes);
    }
}
