namespace Ferrox;

/// <summary>Enciphers levels and configuration, and hides the beginning of all others.</summary>
public sealed class VexaEncryption : IBundleEncryption
{
    public (BundleLoadMethod Method, byte[] Bytes) Encrypt(string bundleName, string filePath)
        => bundleName.Contains("data_level", StringComparison.Ordinal) || bundleName.Contains("data_config", StringComparison.Ordinal)
            ? (BundleLoadMethod.Memory, FileCryptoHelper.ReadFileEncrypted(filePath))
            : (BundleLoadMethod.FileOffset, [.. new byte[bundleName.Length], .. File.ReadAllBytes(filePath)]);
}
