namespace Ferrox;

/// <summary>How the file of a bundle is stored.</summary>
public enum BundleLoadMethod
{
    /// <summary>As it was built.</summary>
    Normal,

    /// <summary>Behind as many zero bytes as its name has characters.</summary>
    FileOffset,

    /// <summary>Enciphered as a whole.</summary>
    Memory,

    /// <summary>Each byte changed with the key of <see cref="BundleStream"/>.</summary>
    Stream,
}
