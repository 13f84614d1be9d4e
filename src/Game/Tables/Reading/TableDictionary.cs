using System.Text;
using System.Text.Json;

namespace Proj_pavik;

/// <summary>The base of all loaders of tables: reads the table's file once, replaces rows by newer ones from the server, and finds rows by id.</summary>
/// <typeparam name="TLoader">The loader class of the table, through which other code gets the rows.</typeparam>
/// <typeparam name="TRow">The row class, which has the name of the table's file.</typeparam>
public abstract class TableDictionary<TLoader, TRow> : DicSingleton<TLoader>, IConfigTable
    where TLoader : TableDictionary<TLoader, TRow>, new()
    where TRow : ConfigRow, new()
{
    private static readonly string TableName = typeof(TRow).Name;
    private static readonly byte[] LineEnd = "\r\n"u8.ToArray();

    // The rows in the order in which their ids were first added. A new row with the same id takes the place of the old one.
    private readonly OrderedDictionary<int, TRow> rowById = [];
    private readonly Dictionary<int, TRow> originalById = [];
    private List<TRow>? listCache;
    private TRow[]? arrayCache;
    private Action? pendingLoadCallback;

    /// <summary>Whether <see cref="BigTableCollector"/> records every row that is requested by its id.</summary>
    public static bool OpenCollect { get; set; }

    /// <summary>Whether the table's file was read.</summary>
    public static bool isInit => Instance.IsFileLoaded;

    /// <summary>Whether rows were added from elsewhere, such as the server. After that, requests for a row no longer read the table's file.</summary>
    public static bool IsTempInit => Instance.HasInjectedRows;

    private bool IsFileLoaded { get; set; }

    private bool HasInjectedRows { get; set; }

    private bool HasRows => IsFileLoaded || HasInjectedRows;

    /// <summary>
    /// Returns the row with this id. All callers share the object, so a change affects all of them.
    /// If there is none, returns null and, unless the id is 0, logs that.
    /// </summary>
    public static TRow? GetParam(int id)
    {
        Instance.RequestRowsIfMissing();
        var row = Instance.FindRow(id);
        if (OpenCollect)
            Collect(row);
        return row;
    }

    /// <summary>Returns a copy of the row, which the caller may change.</summary>
    public static TRow? GetNewParam(int id)
    {
        Instance.RequestRowsIfMissing();
        if (OpenCollect)
            Collect(Instance.FindRow(id));
        return Instance.CopyRow(id);
    }

    public static bool QueryObject(int id)
    {
        Instance.RequestFileIfUnread();
        return Instance.rowById.ContainsKey(id);
    }

    public static bool Contain(int id) => QueryObject(id);

    /// <summary>Returns all rows. This is always the same list; rows that are added later aren't in it.</summary>
    public static List<TRow> GetParamList()
    {
        Instance.RequestFileIfUnread();
        return Instance.HasRows ? Instance.listCache ??= [.. Instance.rowById.Values] : [];
    }

    public static TRow[] GetParamAll()
    {
        var rows = GetParamList();
        return Instance.HasRows ? Instance.arrayCache ??= [.. rows] : [];
    }

    public void InitDictionary()
    {
        if (!HasInjectedRows)
            RequestFile();
    }

    public void InitDictionary(Action? onDone)
    {
        if (HasRows)
        {
            onDone?.Invoke();
            return;
        }

        pendingLoadCallback = onDone;
        InitDictionary();
    }

    /// <summary>Reads the table from these lines instead of its file, unless the file was already read.</summary>
    public void InitDictionary(string[] lines)
    {
        if (IsFileLoaded)
            return;
        for (var i = 0; i < lines.Length; i++)
            ReadRow(Encoding.UTF8.GetBytes(lines[i]), i + 1);
        FinishReading();
    }

    /// <summary>Forgets all rows and reads the file once more.</summary>
    public void ForceInitDictionary()
    {
        rowById.Clear();
        originalById.Clear();
        InvalidateLists();
        IsFileLoaded = false;
        RequestFile();
    }

    /// <summary>Adds one row, which replaces an earlier one with the same id.</summary>
    public void TempInit(string json)
    {
        if (JsonFieldSerializer.Read<TRow>(json) is not { } row)
            return;
        HasInjectedRows = true;
        rowById[row.id] = row;
    }

    /// <summary>Replaces rows of the file by those that the server has sent. Rows that can't be read are left out.</summary>
    public void LoadOnlineInfo()
    {
        foreach (var line in ReadOnlineText().Split("\r\n").Where(static line => !string.IsNullOrWhiteSpace(line)))
        {
            try
            {
                TempInit(line);
            }
            catch (JsonException failure)
            {
                Log.Error($"The game ignores a row that the server has sent for the table '{TableName}': {failure.Message}");
            }
        }
    }

    private static string ReadOnlineText()
    {
        try
        {
            return Utils_GZipCompress.GZipDecompressString(OnlineParamTools.GetTable_onlineFixedInfo(TableName));
        }
        catch (Exception failure) when (failure is FormatException or InvalidDataException)
        {
            Log.Error($"The table '{TableName}' keeps its own rows, because those of the server cannot be read: {failure.Message}");
            return "";
        }
    }

    private static void Collect(TRow? row)
    {
        if (row is not null)
            BigTableCollector.Instance.AddObject(TableName, row);
    }

    private void RequestRowsIfMissing()
    {
        if (!HasRows)
            InitDictionary();
    }

    private void RequestFileIfUnread()
    {
        if (!IsFileLoaded)
            InitDictionary();
    }

    private void RequestFile() => L_ConfigManager.LoadAsset(GlobalConst.ConfigPath + TableName + ".txt", null, OnTableLoaded);

    private void OnTableLoaded(ResourcesInfo? asset)
    {
        if (!IsFileLoaded)
        {
            // If the file is missing, the asset loader has already logged that, and the table stays empty.
            if (asset?.mainObject is TextAsset file)
                ReadRows(file.Bytes);
            FinishReading();
        }

        var done = pendingLoadCallback;
        pendingLoadCallback = null;
        done?.Invoke();
    }

    private void FinishReading()
    {
        LoadOnlineInfo();
        // The lists may have been built while some rows were still missing.
        InvalidateLists();
        IsFileLoaded = true;
    }

    private void InvalidateLists()
    {
        listCache = null;
        arrayCache = null;
    }

    private void ReadRows(ReadOnlySpan<byte> text)
    {
        if (text.StartsWith(Encoding.UTF8.Preamble))
            text = text[3..];
        for (var line = 1; text.Length > 0; line++)
        {
            var end = text.IndexOf(LineEnd);
            ReadRow(end < 0 ? text : text[..end], line);
            text = end < 0 ? [] : text[(end + LineEnd.Length)..];
        }
    }

    private void ReadRow(ReadOnlySpan<byte> text, int line)
    {
        if (text.IsEmpty)
            return;
        try
        {
            if (JsonFieldSerializer.Read<TRow>(text) is { } row)
                rowById.TryAdd(row.id, row);
        }
        catch (JsonException failure)
        {
            Log.Error($"The game ignores the row at {TableName}.txt({line}): {failure.Message}");
        }
    }

    private TRow? FindRow(int id)
    {
        if (rowById.TryGetValue(id, out var row))
            return row;
        if (id != 0)
            Utils_Log.LogError($"不存在的key:{id}");
        return null;
    }

    // All copies are made from the row as it was when the first copy was requested, even if another row with the same id has replaced it since.
    private TRow? CopyRow(int id)
    {
        if (!originalById.TryGetValue(id, out var original))
        {
            if (FindRow(id) is not { } row)
                return null;
            originalById.Add(id, original = RowCopy.Create(row));
        }

        return RowCopy.Create(original);
    }
}
