using System.Text.Json;

namespace Ferrox;

/// <summary>One of the framework's own tables: read from the configuration when it is first needed, then kept.</summary>
/// <param name="owner">Who uses the table; its name stands before the log lines.</param>
/// <param name="label">What people call the table.</param>
internal sealed class ConfigTable<TKey, TRow>(LogTAG owner, string asset, string label, string loadingNote)
    where TKey : notnull
    where TRow : BaseConfig
{
    private Dictionary<TKey, TRow?> rows = [];

    public bool IsLoaded { get; private set; }

    public IEnumerable<TRow> Rows => rows.Values.OfType<TRow>();

    public bool TryGet(TKey key, out TRow? row)
    {
        Load();
        return rows.TryGetValue(key, out row);
    }

    /// <summary>Does nothing once the table is there; before the configuration has come, the next call tries again.</summary>
    public void Load()
    {
        if (IsLoaded)
            return;
        if (!LoaderFamily.Current.HasConfiguration)
        {
            CLog.Error($"{owner}:配置文件AB资源为null");
            return;
        }

        CLog.Log(owner, $"{owner}:{loadingNote}");
        IsLoaded = true;
        foreach (var row in Read())
            if (!rows.TryAdd((TKey)row.UniqueID, row))
                CLog.Error($"表[{label}]中有相同键({row.UniqueID})");
    }

    /// <summary>Puts these rows, or the old ones again for none, in the place of what the configuration has.</summary>
    public void Replace(Dictionary<TKey, TRow?>? newRows)
    {
        rows = newRows ?? rows;
        IsLoaded = true;
    }

    /// <summary>The rows do not come back.</summary>
    public void Clear() => rows.Clear();

    private List<TRow> Read()
    {
        try
        {
            return [.. (ConfigRead.readConfigListByName<TRow>(asset) ?? []).OfType<TRow>()];
        }
        catch (JsonException failure)
        {
            CLog.Error($"{asset}: {failure.Message}. The table stays empty.");
            return [];
        }
    }
}
