using System.Text.Json;

namespace Ferrox;

/// <summary>One of the framework's own tables: read from the configuration when it is first needed, then kept.</summary>
/// <param name="owner">The log channel of the code that uses the table.</param>
/// <param name="label">The name of the table in the log.</param>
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

    /// <summary>Reads the table, unless it is loaded already. If the configuration is not loaded yet, the next call tries again.</summary>
    public void Load()
    {
        if (IsLoaded)
            return;
        if (!ContentLoader.Current.IsConfigurationReady)
        {
            CLog.Error($"{owner}:配置文件AB资源为null");
            return;
        }

        CLog.Log(owner, $"{owner}:{loadingNote}");
        IsLoaded = true;
        foreach (var row in ReadRows())
            if (!rows.TryAdd((TKey)row.UniqueID, row))
                CLog.Error($"表[{label}]中有相同键({row.UniqueID})");
    }

    /// <summary>Uses these rows in place of those of the configuration. Null keeps the present rows.</summary>
    public void ReplaceRows(Dictionary<TKey, TRow?>? newRows)
    {
        rows = newRows ?? rows;
        IsLoaded = true;
    }

    /// <summary>Removes all rows. They are not loaded again.</summary>
    public void ClearWithoutReload() => rows.Clear();

    private List<TRow> ReadRows()
    {
        try
        {
            return [.. (ConfigRead.readConfigListByName<TRow>(asset) ?? []).OfType<TRow>()];
        }
        catch (JsonException failure)
        {
            CLog.Error($"The game cannot read the table {asset}, which stays empty: {failure.Message}");
            return [];
        }
    }
}
