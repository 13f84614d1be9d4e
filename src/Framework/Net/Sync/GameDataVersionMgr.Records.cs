using System.Text.Json;

namespace Ferrox.Net;

/// <content>The versions on this device. Their file changes with the player, so nothing of it is kept in memory.</content>
public sealed partial class GameDataVersionMgr
{
    private const string FileKey = "GameDataVer";

    // A service that is gone for long would make the list ever longer.
    private const int MostSent = 50;

    public void AddGameVer(string? dataKey)
    {
        if (string.IsNullOrEmpty(dataKey))
            CLog.Error("GameData:AddGameVer时，DataKey为空");
        else
            Change(dataKey, static record => record.versionNumber++);
    }

    /// <summary>-1 for data that was never saved here, or only since it was lost.</summary>
    internal int VersionOf(string dataKey) => Find(dataKey)?.versionNumber ?? -1;

    /// <summary>Whether the data was ever saved here, and not only since it was lost.</summary>
    internal bool HasGameVer(string dataKey) => VersionOf(dataKey) >= 0;

    private static bool HasGameVer() => Read().Exists(static record => record.versionNumber >= 0);

    private static bool IsListHeld()
    {
        Read();
        return FileManager.Instance.IsHeld(FileCryptoHelper.PathOf(FileKey, isOfUser: true));
    }

    /// <summary>Whether there is something that the account may not have.</summary>
    internal bool IsChanged(string dataKey) => Find(dataKey) is not { IsChanged: false };

    /// <summary>Whether device and account have both changed since they last held the same.</summary>
    /// <param name="cloudVersion">What the account has now; -1 if it does not say so.</param>
    internal bool HasParted(string dataKey, int cloudVersion) => cloudVersion >= 0 && Find(dataKey)?.HasParted(cloudVersion) != false;

    /// <summary>Whether this folder has sent the text, and never heard that it arrived. A copy of the folder has not.</summary>
    internal bool HasSent(string dataKey, string text) => Find(dataKey)?.sent.Contains(MD5Utils.MD5(text)) == true;

    /// <summary>Comes before an upload, because its answer may never come.</summary>
    internal void RememberSent(IReadOnlyDictionary<string, string> texts) => FileManager.Instance.SaveSoon(() =>
    {
        var records = Read();
        foreach (var record in records)
            if (texts.TryGetValue(record.dataKey, out var text))
                record.sent = [.. record.sent.TakeLast(MostSent - 1), MD5Utils.MD5(text)];
        Write(records);
    });

    /// <summary>The account has nothing, so that later saves count.</summary>
    internal void ConfirmGameVer(string dataKey)
    {
        if (!HasGameVer(dataKey))
            AddGameVer(dataKey);
    }

    /// <summary>The account has the data as it was saved here, or as it was before the last changes.</summary>
    internal void SetGameVer(string dataKey, int cloudVersion, bool isChangedSince)
        => Change(dataKey, record => (record.versionNumber, record.cloudVersion, record.sent) = (isChangedSince ? cloudVersion + 1 : cloudVersion, cloudVersion, []));

    /// <summary>The version was lost here, and the data has told it. What the account has of it is not known.</summary>
    internal void RestoreGameVer(string dataKey, int version) => Change(dataKey, record => record.versionNumber = version);

    /// <summary>The data was lost here, so that the next login takes the account's copy.</summary>
    internal void RemoveGameVer(string dataKey)
    {
        var records = Read();
        if (records.RemoveAll(record => record.dataKey == dataKey) > 0)
            Write(records);
    }

    // A service that does not know what was in step before has lost it, and counts anew.
    private static void ForgetCloudVersions()
    {
        var records = Read();
        if (!records.Exists(static record => record.cloudVersion >= 0))
            return;
        records.ForEach(static record => record.cloudVersion = -1);
        Write(records);
    }

    private static DataVersionRecord? Find(string dataKey) => Read().Find(record => record.dataKey == dataKey);

    private static void Change(string dataKey, Action<DataVersionRecord> change)
    {
        var records = Read();
        var record = records.Find(record => record.dataKey == dataKey);
        if (record is null)
            records.Add(record = new DataVersionRecord { dataKey = dataKey });
        change(record);
        Write(records);
    }

    private static List<DataVersionRecord> Read()
    {
        var text = FileCryptoHelper.ReadLocalDataFile(FileKey, isOfUser: true);
        try
        {
            return text.Length == 0 ? [] : FieldJson.Read<List<DataVersionRecord>>(text) ?? [];
        }
        catch (JsonException failure)
        {
            FileManager.Instance.SetAside(FileCryptoHelper.PathOf(FileKey, isOfUser: true), $"GameData: The versions are damaged: {failure.Message}.");
            return [];
        }
    }

    private static void Write(List<DataVersionRecord> records)
        => FileCryptoHelper.SaveLocalDataFile(FileKey, FieldJson.Write(records), isOfUser: true);
}
