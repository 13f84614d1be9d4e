using System.Globalization;

namespace Ferrox.Resources;

/// <summary>A bundle list as it was read: a line about the whole, then one for each stored file.</summary>
public sealed class PatchManifest
{
    /// <summary>A text that cannot be read as a whole gives an empty list, and one log line.</summary>
    public PatchManifest(string? text)
    {
        if (string.IsNullOrEmpty(text))
        {
            CLog.AssetBundleLog("清单文件为空");
            return;
        }

        try
        {
            var lines = text.Split('\n');
            ReadHead(lines[0].Split('|'));
            DicPatchInfo = lines.Skip(1).Select(static line => line.Split('|')).Where(static fields => fields.Length > 3)
                .Select(ReadElement).ToDictionary(static element => element.EName);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException or ArgumentException)
        {
            // Half a list would let some screens work and others fail for no visible reason.
            CLog.Error("The bundle list cannot be read, so that no bundle is found: " + failure.Message);
            (ResourceVersion, ResourceVersionData, IsEncrypAB, RandomSeed) = (0, "", false, null);
        }
    }

    /// <summary>The bundles are stored enciphered, or behind leading bytes.</summary>
    public bool IsEncrypAB { get; private set; }

    /// <summary>The key of the enciphered ones.</summary>
    public string? RandomSeed { get; private set; }

    public int ResourceVersion { get; private set; }

    public string ResourceVersionData { get; private set; } = "";

    public IReadOnlyDictionary<string, PatchElement> DicPatchInfo { get; } = new Dictionary<string, PatchElement>();

    public PatchElement? TryGetValue(string name) => DicPatchInfo.GetValueOrDefault(name);

    public bool ContainsByBundleName(string name) => DicPatchInfo.ContainsKey(name);

    /// <summary>Whether this list has the same file, down to its digest.</summary>
    public bool ContainsByMD5(PatchElement element) => TryGetValue(element.EName)?.MD5 == element.MD5;

    /// <summary>1 when the given element is newer than this list's or new to it, 0 when both are the same, 2 when it is older.</summary>
    public int CheckVer(PatchElement element) => TryGetValue(element.EName) is not { } own || own.Version < element.Version ? 1 : own.Version == element.Version ? 0 : 2;

    private static int ReadNumber(string field) => int.Parse(field, CultureInfo.InvariantCulture);

    private void ReadHead(string[] fields)
    {
        if (fields.Length < 2)
            throw new FormatException("its first line has no second field.");
        ResourceVersion = ReadNumber(fields[0]);
        ResourceVersionData = fields[1];
        if (fields.Length < 4)
            return;
        IsEncrypAB = true;
        RandomSeed = fields[3];
    }

    private PatchElement ReadElement(string[] fields) => new()
    {
        EName = fields[0],
        ObfuscatorName = fields[1],
        MD5 = fields[2],
        Size = ulong.Parse(fields[3], CultureInfo.InvariantCulture),
        Version = fields.Length == 5 ? ReadNumber(fields[4]) : ResourceVersion,
    };
}
