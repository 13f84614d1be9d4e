namespace Ferrox;

/// <summary>Decides how a package stores its bundles.</summary>
public interface IBundleEncryption
{
    /// <summary>The bytes to store for a built bundle, and how they are to be read.</summary>
    (BundleLoadMethod Method, byte[] Bytes) Encrypt(string bundleName, string filePath);
}
