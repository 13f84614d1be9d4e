namespace Ferrox;

/// <summary>Stores bundles with each byte changed by a key. A <see cref="BundleStream"/> reads them.</summary>
public sealed class FileStreamEncryption : IBundleEncryption
{
    public (BundleLoadMethod Method, byte[] Bytes) Encrypt(string bundleName, string filePath)
    {
        var bytes = File.ReadAllBytes(filePath);
        BundleStream.Apply(bytes);
        return (BundleLoadMethod.Stream, bytes);
    }
}
