namespace Ferrox;

/// <summary>Enciphers the bundles with levels and configuration. All other bundles only get extra bytes at the beginning of their files.</summary>
public sealed class VexaEncryption : IBundleEncryption
{
    public (BundleLoadMethod Method, byte[] Bytes) Encrypt(string bundleName, string filePath)
        => bundleName.Contains("data_level", StringComparison.Ordinal) || bundleName.Contains("data_config", StringComparison.Ordinal)
            ? (BundleLoadMethod.Memory, FileCryptoHelper.ReadFileEncrypted(filePath))
            : (BundleLoadMethod.FileOffset, [.. new byte[bundleName.Length], .. File.ReadAllBytes(filePath)]);
}
