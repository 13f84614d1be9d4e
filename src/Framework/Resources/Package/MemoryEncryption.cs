namespace Ferrox;

/// <summary>Enciphers every bundle as a whole.</summary>
public sealed class MemoryEncryption : IBundleEncryption
{
    public (BundleLoadMethod Method, byte[] Bytes) Encrypt(string bundleName, string filePath)
        => (BundleLoadMethod.Memory, FileCryptoHelper.ReadFileEncrypted(filePath));
}
