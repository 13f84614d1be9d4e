namespace Ferrox;

/// <summary>Changes each byte of every bundle, for reading through a <see cref="BundleStream"/>.</summary>
public sealed class FileStreamEncryption : IBundleEncryption
{
    public (BundleLoadMethod Method, byte[] Bytes) Encrypt(string bundleName, string filePath)
    {
        var bytes = File.ReadAllBytes(filePath);
        BundleStream.Apply(bytes);
        return (BundleLoadMethod.Stream, bytes);
    }
}
