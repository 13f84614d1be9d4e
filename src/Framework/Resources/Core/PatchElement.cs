namespace Ferrox.Resources;

/// <summary>One stored file of a bundle list.</summary>
public sealed class PatchElement
{
    /// <summary>What loads ask for; for a bundle its name in lower case.</summary>
    public string EName = "";

    /// <summary>The stored file, from the folder of the bundles on.</summary>
    public string ObfuscatorName = "";

    public string MD5 = "";
    public ulong Size;
    public int Version;

    /// <summary>The element as a line of the list.</summary>
    public string GetFileString() => $"{EName}|{ObfuscatorName}|{MD5}|{Size}|{Version}";
}
