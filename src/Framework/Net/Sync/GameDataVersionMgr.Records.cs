using System.Text.Json;

namespace Ferrox.Net;

/// <content>The versions of the data on this device. Each player has a separate file for them, so they are read from the file each time.</content>
public sealed partial class GameDataVersionMgr
{
    private const string FileKey = "GameDataVer";

    // Without this limit, the list of sent texts would grow as long as the service cannot be reached.
    private const int MaxSentTexts = 50;

    public void AddGameVer(string? dataKey)
    {
        if (string.IsNullOrEmpty(dataKey))
            CLog.Error("GameData:AddGameVer时，DataKey为空");
        else
            UpdateRecord(dataKey, static record => record.versionNumber++);
    }

    /// <summary>
    /// Returns the version of the data on this device; -1 if it was never saved here.
    /// After a loss of the data, saves are not counted until the account service has answered.
    /// </summary>
    internal int GetVersion(string dataKey) => FindRecord(dataKey)?.versionNumber ?? -1;

    /// <summary>Whether the data on this device has a version. Data that was lost has none until the account service has answered.</summary>
    internal bool HasDataVersion(string dataKey) => GetVersion(dataKey) >= 0;

    private static bool HasAnyDataVersion() => ReadRecords().Exists(static record => record.versionNumber >= 0);

    private static bool IsVersionListUnreadable()
    {
        ReadRecords();
        return FileManager.Instance.IsUnreadable(FileCryptoHelper.GetDataFilePath(FileKey, isOfUser: true));
    }

    /// <summary>Whether the data on this device may have changes that the account does not have.</summary>
    internal bool HasLocalChanges(string dataKey) => FindRecord(dataKey) is not { HasLocalChanges: false };

    /// <summary>Whether the device and the account have both changed the data since it was last the same.</summary>
    /// <param name="cloudVersion">The account's present version; -1 if it is not known.</param>
    internal bool HasConflict(string dataKey, int cloudVersion) => cloudVersion >= 0 && FindRecord(dataKey)?.HasConflict(cloudVersion) != false;

    /// <summary>Whether this text was uploaded from this device, but the upload was never confirmed.</summary>
    internal bool WasTextSent(string dataKey, string text) => FindRecord(dataKey)?.sent.Contains(MD5Utils.MD5(text)) == true;

    /// <summary>Notes which texts an upload contains. This is done before the upload, because its answer may never come.</summary>
    internal void RecordSentTexts(IReadOnlyDictionary<string, string> texts) => FileManager.Instance.SaveInBackground(() =>
    {
        var records = ReadRecords();
        foreach (var record in records)
            if (texts.TryGetValue(record.dataKey, out var text))
                record.sent = [.. record.sent.TakeLast(MaxSentTexts - 1), MD5Utils.MD5(text)];
        WriteRecords(records);
    });

    /// <summary>Gives data without a version its first one, so that later saves are counted. To be called after the account service has answered.</summary>
    internal void EnsureDataVersion(string dataKey)
    {
        if (!HasDataVersion(dataKey))
            AddGameVer(dataKey);
    }

    /// <summary>Notes which version of the data the account has now, and whether the data on this device has changed since.</summary>
    internal void SetCloudVersion(string dataKey, int cloudVersion, bool isChangedSince) => UpdateRecord(dataKey, record =>
    {
        record.versionNumber = isChangedSince ? cloudVersion + 1 : cloudVersion;
        record.cloudVersion = cloudVersion;
        record.sent = [];
    });

    /// <summary>Restores a lost version, which the caller has read from the data itself. The account's version stays unknown.</summary>
    internal void RestoreDataVersion(string dataKey, int version) => UpdateRecord(dataKey, record => record.versionNumber = version);

    /// <summary>Removes the version of data that was lost, so that the next login uses the account's copy.</summary>
    internal void RemoveDataVersion(string dataKey)
    {
        var records = ReadRecords();
        if (records.RemoveAll(record => record.dataKey == dataKey) > 0)
            WriteRecords(records);
    }

    // A service that does not know this player or device starts to count versions anew, so the versions that this device remembers mean nothing.
    private static void ResetCloudVersions()
    {
        var records = ReadRecords();
        if (!records.Exists(static record => record.cloudVersion >= 0))
            return;
        records.ForEach(static record => record.cloudVersion = -1);
        WriteRecords(records);
    }

    private static DataVersionRecord? FindRecord(string dataKey) => ReadRecords().Find(record => record.dataKey == dataKey);

    private static void UpdateRecord(string dataKey, Action<DataVersionRecord> change)
    {
        var records = ReadRecords();
        var record = records.Find(record => record.dataKey == dataKey);
        if (record is null)
        {
            record = new DataVersionRecord { dataKey = dataKey };
            records.Add(record);
        }

        change(record);
        WriteRecords(records);
    }

    private static List<DataVersionRecord> ReadRecords()
    {
        var text = FileCryptoHelper.ReadLocalDataFile(FileKey, isOfUser: true);
        try
        {
            return text.Length == 0 ? [] : JsonFieldSerializer.Read<List<DataVersionRecord>>(text) ?? [];
        }
        catch (JsonException failure)
        {
            FileManager.Instance.Quarantine(
                FileCryptoHelper.GetDataFilePath(FileKey, isOfUser: true),
                $"GameData: The file with the versions of the saved data is damaged: {failure.Message}.");
            return [];
        }
    }

    private static void WriteRecords(List<DataVersionRecord> records)
        => FileCryptoHelper.SaveLocalDataFile(FileKey, JsonFieldSerializer.Write(records), isOfUser: true);
}
