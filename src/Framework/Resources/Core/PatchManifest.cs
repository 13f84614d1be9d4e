using System.Globalization;

namespace Ferrox.Resources;

/// <summary>The bundle list, read from its text. The first line of the text is about the whole list, and each further line about one file.</summary>
public sealed class PatchManifest
{
    /// <summary>Reads the list. If the text is damaged, the list stays empty, and this is logged.</summary>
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
            ParseHeader(lines[0].Split('|'));
            DicPatchInfo = lines.Skip(1).Select(static line => line.Split('|')).Where(static fields => fields.Length > 3)
                .Select(ParseElement).ToDictionary(static element => element.EName);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException or ArgumentException)
        {
            // A damaged list is not used at all. With half a list, some screens would work and others fail for no visible reason.
            CLog.Error("The game cannot read its list of bundles, so it finds no bundles: " + failure.Message);
            ResourceVersion = 0;
            ResourceVersionData = "";
            IsEncrypAB = false;
            RandomSeed = null;
        }
    }

    /// <summary>Whether the bundles are stored enciphered, or with extra bytes at the beginning of their files.</summary>
    public bool IsEncrypAB { get; private set; }

    /// <summary>The key of the enciphered bundles.</summary>
    public string? RandomSeed { get; private set; }

    public int ResourceVersion { get; private set; }

    public string ResourceVersionData { get; private set; } = "";

    public IReadOnlyDictionary<string, PatchElement> DicPatchInfo { get; } = new Dictionary<string, PatchElement>();

    public PatchElement? TryGetValue(string name) => DicPatchInfo.GetValueOrDefault(name);

    public bool ContainsByBundleName(string name) => DicPatchInfo.ContainsKey(name);

    /// <summary>Whether this list has the same file with the same content, by its MD5 digest.</summary>
    public bool ContainsByMD5(PatchElement element) => TryGetValue(element.EName)?.MD5 == element.MD5;

    /// <summary>Compares a file's version with this list: 1 if the file is newer or not in the list, 0 if the versions are equal, 2 if it is older.</summary>
    public int CheckVer(PatchElement element)
    {
        if (TryGetValue(element.EName) is not { } own || own.Version < element.Version)
            return 1;
        return own.Version == element.Version ? 0 : 2;
    }

    private static int ParseNumber(string field) => int.Parse(field, CultureInfo.InvariantCulture);

    private void ParseHeader(string[] fields)
    {
        if (fields.Length < 2)
            throw new FormatException("its first line has no second field.");
        ResourceVersion = ParseNumber(fields[0]);
        ResourceVersionData = fields[1];
        if (fields.Length < 4)
            return;
        IsEncrypAB = true;
        RandomSeed = fields[3];
    }

    private PatchElement ParseElement(string[] fields) => new()
    {
        EName = fields[0],
        ObfuscatorName = fields[1],
        MD5 = fields[2],
        Size = ulong.Parse(fields[3], CultureInfo.InvariantCulture),
        Version = fields.Length == 5 ? ParseNumber(fields[4]) : ResourceVersion,
    };
}
