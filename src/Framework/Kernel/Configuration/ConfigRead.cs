using System.Globalization;
using Ferrox.Tools;

namespace Ferrox;

/// <summary>Reads the configuration from text assets. Nothing is cached here, so callers should keep the result.</summary>
/// <remarks>
/// A table is stored as one object whose member "Datas" lists the rows. Methods for plain lists start reading
/// at the first "[", so they can read a table as well.
/// </remarks>
public static class ConfigRead
{
    private const string OnceAudioConfigName = "OnceAudioConfig";

    /// <summary>Whether <see cref="readConfigListByName"/> expects tables. Otherwise it expects plain lists of rows.</summary>
    public static bool IsUserEngineJson
    {
        get => State.ExpectsTables;
        set => State.ExpectsTables = value;
    }

    /// <summary>The loaded bundle with the configuration. The package loader does not need it.</summary>
    public static ResourcesInfo? configRes
    {
        get => State.Source;
        set => State.Source = value;
    }

    public static int StartedReads => State.StartedCount;

    public static int FinishedReads => State.FinishedCount;

    private static ReadState State => PerGame<ReadState>.Instance;

    /// <summary>Reads the table that is named like the class T, and adds its rows to the dictionary. If a key occurs twice, the first row counts.</summary>
    public static void readConfigByEngineJson<T>(Dictionary<object, T> table) where T : BaseConfig
    {
        using var scope = new PendingReadScope();
        AddRows(table, LoadTextOrLogError(typeof(T).Name) is { } text ? ParseTable<T>(text) : null);
    }

    /// <summary>Reads the single record in the text asset that is named like the class T.</summary>
    public static T? readConfigVByEngineJson<T>() where T : BaseConfig
        => LoadTextOrLogError(typeof(T).Name) is { } text ? JsonFieldSerializer.Read<T>(SkipTo('{', text)) : null;

    /// <summary>Reads the rows of any table. If there is no such table, the result is null, and nothing is logged.</summary>
    public static List<T>? readConfigListByName<T>(string name)
    {
        if (LoadText(name) is not { } text)
            return null;
        return IsUserEngineJson ? ParseTable<T>(text) : ParseList<T>(text);
    }

    /// <summary>Adds the length in seconds of every sound that plays once.</summary>
    public static void readOnceAudioConfig(Dictionary<string, float> table)
    {
        if (LoadTextOrLogError(OnceAudioConfigName, "OnceAudioConfig不存在,请点击Assets/生成AudioOnce配置并提交") is not { } text)
            return;
        foreach (var sound in JsonFieldSerializer.Read<OnceAudioData>(text)?.AudioInfos ?? [])
            AddOrLogDuplicate(table, sound.Name, float.Parse(sound.Length, CultureInfo.InvariantCulture), OnceAudioConfigName);
    }

    /// <summary>Reads all rows of the list that is named like the class T.</summary>
    public static List<T>? readConfig<T>() where T : BaseConfig
        => LoadTextOrLogError(typeof(T).Name) is { } text ? ParseList<T>(text) : null;

    /// <summary>As <see cref="readConfigByEngineJson"/>, but the text is a list without an object around it.</summary>
    public static void readConfig<T>(Dictionary<object, T> table) where T : BaseConfig
    {
        using var scope = new PendingReadScope();
        AddRows(table, readConfig<T>());
    }

    /// <summary>Replaces the rows in the dictionary by those of the list.</summary>
    public static void ReloadConfig<T>(Dictionary<object, T> table) where T : BaseConfig
    {
        table.Clear();
        AddRows(table, readConfig<T>());
    }

    /// <summary>Reads the first row of the list that is named like the class T.</summary>
    public static T? readConfigV<T>() where T : BaseConfig => readConfig<T>()?.FirstOrDefault();

    /// <summary>Reads records as unparsed texts. In the text asset, each record ends with "^". The key is the value of the record's first member.</summary>
    public static Dictionary<string, string>? readConfigB<T>() where T : BaseConfig
    {
        using var scope = new PendingReadScope();
        var name = typeof(T).Name;
        if (LoadTextOrLogError(name) is not { } text)
            return null;
        var records = new Dictionary<string, string>();
        foreach (var record in text.Split('^')[..^1])
        {
            if (record.Length == 0)
                continue;
            var key = GetFirstValue(record);
            if (key.Length == 0)
                CLog.Error($"配置文件{name} 中数据[{record}]不合法");
            else
                records[key] = record;
        }

        return records;
    }

    /// <summary>Returns a wait that ends when no read of the configuration is running, for callers that need the tables that other code is reading.</summary>
    public static Wait waitLoadComplate() => Wait.Until(static () => StartedReads == FinishedReads);

    private static string? LoadText(string name) => ContentLoader.Current.ReadConfigurationText(name);

    private static string? LoadTextOrLogError(string name, string? complaint = null)
    {
        if (!ContentLoader.Current.IsConfigurationReady)
            CLog.Error("ResourcesInfo为NULL");
        var text = LoadText(name);
        if (text is null)
            CLog.Error(complaint ?? "配置文件不存在" + name);
        return text;
    }

    private static List<T>? ParseTable<T>(string text) => JsonFieldSerializer.Read<UnSerialization<T>>(SkipTo('{', text))?.Datas;

    private static List<T>? ParseList<T>(string text) => JsonFieldSerializer.Read<List<T>>(SkipTo('[', text));

    private static ReadOnlySpan<char> SkipTo(char start, string text) => text.AsSpan(Math.Max(0, text.IndexOf(start)));

    private static string GetFirstValue(string record)
    {
        var start = record.IndexOf(':') + 1;
        var end = record.IndexOf(',');
        return start > 0 && end > start ? record[start..end].Trim('"') : "";
    }

    private static void AddRows<T>(Dictionary<object, T> table, List<T>? rows) where T : BaseConfig
    {
        foreach (var row in rows ?? [])
            AddOrLogDuplicate(table, row.UniqueID, row, typeof(T).Name);
    }

    private static void AddOrLogDuplicate<TKey, TValue>(Dictionary<TKey, TValue> table, TKey key, TValue value, string name) where TKey : notnull
    {
        if (!table.TryAdd(key, value))
            CLog.Error($"表[{name}]中有相同键({key})");
    }

    private sealed class ReadState
    {
        public bool ExpectsTables;
        public ResourcesInfo? Source;
        public int StartedCount;
        public int FinishedCount;
    }

    /// <summary>Counts a read as finished when it ends, even if it throws.</summary>
    private readonly ref struct PendingReadScope : IDisposable
    {
        public PendingReadScope() => State.StartedCount++;

        public void Dispose() => State.FinishedCount++;
    }
}
