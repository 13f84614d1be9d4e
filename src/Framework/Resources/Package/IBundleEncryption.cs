namespace Ferrox;

/// <summary>Decides how a package stores its bundles.</summary>
public interface IBundleEncryption
{
    /// <summary>Returns the bytes that are stored for a built bundle, and how they have to be read.</summary>
    (BundleLoadMethod Method, byte[] Bytes) Encrypt(string bundleName, string filePath);
}
