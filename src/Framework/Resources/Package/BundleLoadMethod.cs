namespace Ferrox;

/// <summary>How the file of a bundle is stored.</summary>
public enum BundleLoadMethod
{
    /// <summary>The file is stored as it was built.</summary>
    Normal,

    /// <summary>The file has extra zero bytes at the beginning, as many as the bundle's name has characters.</summary>
    FileOffset,

    /// <summary>The file is enciphered as a whole.</summary>
    Memory,

    /// <summary>Each byte of the file is changed with the key of <see cref="BundleStream"/>.</summary>
    Stream,
}
