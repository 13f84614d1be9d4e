using System.Text;
using System.Text.Json;

namespace Proj_pavik;

/// <summary>The loader that all tables share: it reads the file once, lays rows from outside over it and answers by id.</summary>
/// <typeparam name="TLoader">The table's own loader class, through which its rows are asked for.</typeparam>
/// <typeparam name="TRow">The row class; the table's file bears its name.</typeparam>
public abstract class TableDictionary<TLoader, TRow> : DicSingleton<TLoader>, IConfigTable
    where TLoader : TableDictionary<TLoader, TRow>, new()
    where TRow : ConfigRow, new()
{
    private static readonly string TableName = typeof(TRow).Name;
    private static readonly byte[] LineEnd = "\r\n"u8.ToArray();

    // In the order in which ids first came; a row that replaces another takes its place.
    private readonly OrderedDictionary<int, TRow> rowById = [];
    private readonly Dictionary<int, TRow> originalById = [];
    private List<TRow>? listCache;
    private TRow[]? arrayCache;
    private Action? pendingAction;

    /// <summary>Hands every row that is copied to the capture of the first battle.</summary>
    public static bool OpenCollect { get; set; }

    /// <summary>The file was read.</summary>
    public static bool isInit => Instance.HasFile;

    /// <summary>Rows from outside were put in; from then on the file is never asked for again.</summary>
    public static bool IsTempInit => Instance.HasInjectedRows;

    private bool HasFile { get; set; }

    private bool HasInjectedRows { get; set; }

    private bool IsFilled => HasFile || HasInjectedRows;

    /// <summary>The row that everybody shares; none, and one log line, when there is no such id (0 is asked for silently).</summary>
    public static TRow? GetParam(int id)
    {
        Instance.RequestUnlessFilled();
        var row = Instance.FindRow(id);
        if (OpenCollect)
            Collect(row);
        return row;
    }

    /// <summary>A copy of one's own that may be changed.</summary>
    public static TRow? GetNewParam(int id)
    {
        Instance.RequestUnlessFilled();
        if (OpenCollect)
            Collect(Instance.FindRow(id));
        return Instance.CopyRow(id);
    }

    public static bool QueryObject(int id)
    {
        Instance.RequestUnlessRead();
        return Instance.rowById.ContainsKey(id);
    }

    public static bool Contain(int id) => QueryObject(id);

    /// <summary>Always the same list; rows put in later are not in it.</summary>
    public static List<TRow> GetParamList()
    {
        Instance.RequestUnlessRead();
        return Instance.IsFilled ? Instance.listCache ??= [.. Instance.rowById.Values] : [];
    }

    public static TRow[] GetParamAll()
    {
        var rows = GetParamList();
        return Instance.IsFilled ? Instance.arrayCache ??= [.. rows] : [];
    }

    public void InitDictionary()
    {
        if (!HasInjectedRows)
            RequestFile();
    }

    public void InitDictionary(Action? onDone)
    {
        if (IsFilled)
        {
            onDone?.Invoke();
            return;
        }

        pendingAction = onDone;
        InitDictionary();
    }

    /// <summary>Takes the lines in place of the file's, unless that was read already.</summary>
    public void InitDictionary(string[] lines)
    {
        if (HasFile)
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
        ForgetLists();
        HasFile = false;
        RequestFile();
    }

    /// <summary>Puts one row in, in place of the one with its id.</summary>
    public void TempInit(string json)
    {
        if (FieldJson.Read<TRow>(json) is not { } row)
            return;
        HasInjectedRows = true;
        rowById[row.id] = row;
    }

    /// <summary>Lays the rows that the server has sent over those of the file. One that cannot be read is left out.</summary>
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
                Log.Error($"A row that the server has for the table '{TableName}' is left out: {failure.Message}");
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

    private void RequestUnlessFilled()
    {
        if (!IsFilled)
            InitDictionary();
    }

    private void RequestUnlessRead()
    {
        if (!HasFile)
            InitDictionary();
    }

    private void RequestFile() => L_ConfigManager.LoadAsset(GlobalConst.ConfigPath + TableName + ".txt", null, OnTableLoaded);

    private void OnTableLoaded(ResourcesInfo? asset)
    {
        if (!HasFile)
        {
            // A file that is missing has its line in the log from the loader; the table stays empty.
            if (asset?.mainObject is TextAsset file)
                ReadRows(file.Bytes);
            FinishReading();
        }

        var done = pendingAction;
        pendingAction = null;
        done?.Invoke();
    }

    private void FinishReading()
    {
        LoadOnlineInfo();
        // Whoever asked for all rows in the meantime got fewer.
        ForgetLists();
        HasFile = true;
    }

    private void ForgetLists() => (listCache, arrayCache) = (null, null);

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
            if (FieldJson.Read<TRow>(text) is { } row)
                rowById.TryAdd(row.id, row);
        }
        catch (JsonException failure)
        {
            Log.Error($"{TableName}.txt({line}) is left out: {failure.Message}");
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

    // The original is kept once an id, so a row put in afterwards does not change the copies.
    private TRow? CopyRow(int id)
    {
        if (!originalById.TryGetValue(id, out var original))
        {
            if (FindRow(id) is not { } row)
                return null;
            originalById.Add(id, original = RowCopy.Of(row));
        }

        return RowCopy.Of(original);
    }
}
