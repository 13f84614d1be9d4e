namespace Ferrox.Resources;

/// <summary>A file in a bundle list.</summary>
public sealed class PatchElement
{
    /// <summary>The name by which loads request the file. For a bundle it is in lower case.</summary>
    public string EName = "";

    /// <summary>The path of the stored file, below the folder of bundles.</summary>
    public string ObfuscatorName = "";

    public string MD5 = "";
    public ulong Size;
    public int Version;

    /// <summary>Returns the line for this file in the bundle list.</summary>
    public string GetFileString() => $"{EName}|{ObfuscatorName}|{MD5}|{Size}|{Version}";
}
