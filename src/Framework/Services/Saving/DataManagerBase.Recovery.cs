using Ferrox.Net;

namespace Ferrox;

/// <content>What happens when the file with the data is damaged or missing.</content>
public abstract partial class DataManagerBase
{
    /// <summary>Whether the data was found damaged or gone.</summary>
    protected bool IsDataLost { get; set; }

    private string BackupKey => DataKey + "_whole";

    // Normally a file and its version are written together. After a loss there is a file without a version, until the server has answered.
    private bool HasUnversionedFile => AutoSyn && File.Exists(FilePath) && !GameDataVersionMgr.Instance.HasDataVersion(DataKey);

    private bool IsFileMissing
        => AutoSyn && !File.Exists(FilePath) && !IsUnreadable && (GameDataVersionMgr.Instance.HasDataVersion(DataKey) || ReadBackup().Length > 0);

    /// <summary>The version number inside the data; -1 if there is none, or if the data belongs to another player.</summary>
    protected virtual int ReadVersion(string text) => -1;

    /// <summary>Removes the version number from the data.</summary>
    protected virtual string RemoveVersion(string text) => text;

    /// <summary>Saves a backup copy of intact data. If the file is lost, this copy replaces it.</summary>
    protected void SaveBackup(string text) => FileCryptoHelper.SaveLocalDataFile(BackupKey, text, AutoSyn);

    /// <summary>To be called by a subclass that cannot read its text. Keeps the file under another name, and continues as after any loss of data.</summary>
    /// <returns>The text that replaces the damaged one; empty if there is none.</returns>
    protected string QuarantineAndRecover(string damage)
    {
        FileManager.Instance.Quarantine(FilePath, damage);
        return RecoverFromLoss();
    }

    // If only the list of versions was lost, the data itself is still current, and its text holds the version.
    private void RestoreVersion()
    {
        if (!HasUnversionedFile)
            return;
        var version = ReadVersion(FileCryptoHelper.ReadLocalDataFile(DataKey, AutoSyn));
        if (version >= 0)
            GameDataVersionMgr.Instance.RestoreDataVersion(DataKey, version);
    }

    // After a loss the data on this device must not count as newer than the server's; a file without a version marks this.
    private string RecoverFromLoss()
    {
        IsDataLost = true;
        if (!AutoSyn)
            return "";
        var backup = ReadBackup();
        if (backup.Length > 0)
            CLog.ReleaseLog($"GameData: '{DataKey}' is lost, so the game uses an earlier copy of it.");
        FileManager.Instance.SaveAtomically(() =>
        {
            FileCryptoHelper.SaveLocalDataFile(DataKey, backup, isOfUser: true);
            GameDataVersionMgr.Instance.RemoveDataVersion(DataKey);
        });
        return backup;
    }

    private string ReadBackup() => FileCryptoHelper.ReadLocalDataFile(BackupKey, AutoSyn) is { Length: > 0 } whole ? RemoveVersion(whole) : "";
}
