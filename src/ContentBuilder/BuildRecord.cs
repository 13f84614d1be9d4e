using System.Collections.Concurrent;
using System.Globalization;
using System.Text;

namespace Pavik.ContentBuilder;

/// <summary>The record of the last build, so that the next one only builds what has changed.</summary>
internal sealed class BuildRecord
{
    private const string FileName = "build.record";

    private readonly ConcurrentDictionary<string, BuiltBundle> bundles = [];

    /// <summary>The checksum of the game's classes and the whole content at the last build; empty if that build found mistakes.</summary>
    public string LastValidChecksum { get; set; } = "";

    public IEnumerable<BuiltBundle> Bundles => bundles.Values;

    /// <summary>Reads the record of the last build; empty if there was no build, or if the record is damaged.</summary>
    public static BuildRecord Read(BuildOutputFolder built)
    {
        var record = new BuildRecord();
        var path = built.GetPath(FileName);
        if (!File.Exists(path))
            return record;
        var lines = File.ReadAllLines(path);
        foreach (var line in lines.Skip(1))
            if (line.Split('|') is [var name, var source, var file, var size] && long.TryParse(size, out var length))
                record.Add(new BuiltBundle(name, source, file, length));
        record.LastValidChecksum = lines.FirstOrDefault("");
        return record;
    }

    public BuiltBundle? Find(string name) => bundles.GetValueOrDefault(name);

    public void Add(BuiltBundle bundle) => bundles[bundle.Name] = bundle;

    public void Write(BuildOutputFolder built)
    {
        var sorted = bundles.Values.OrderBy(bundle => bundle.Name, StringComparer.Ordinal);
        var lines = sorted.Select(bundle => string.Create(
            CultureInfo.InvariantCulture,
            $"{bundle.Name}|{bundle.SourceChecksum}|{bundle.FileChecksum}|{bundle.Size}"));
        built.WriteFile(built.GetPath(FileName), Encoding.UTF8.GetBytes(string.Join('\n', [LastValidChecksum, .. lines])));
    }
}
