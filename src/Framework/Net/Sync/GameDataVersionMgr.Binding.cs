using System.Globalization;

namespace Ferrox.Net;

/// <content>Gives an account the progress from before its login. The data is moved and not copied, or the next account would get it, too.</content>
public sealed partial class GameDataVersionMgr
{
    /// <summary>Gives the account the last tourist's data on this device, after the account service has done the same with its own copy.</summary>
    internal void OnAccountBound(long userId)
    {
        var progress = Managers
            .Select(static manager => (manager.DataKey, Text: FileCryptoHelper.ReadLocalDataFile(manager.DataKey, isOfUser: true)))
            .ToArray();
        var records = ReadRecords();
        FileManager.Instance.SaveAtomically(() =>
        {
            foreach (var (key, _) in progress)
                BackupCopies.SaveWithBackup(key, "", isOfUser: true);
            WriteRecords([]);
            SwitchToUserFolder(userId.ToString(CultureInfo.InvariantCulture));
            foreach (var (key, text) in progress)
                BackupCopies.SaveWithBackup(key, text, isOfUser: true);
            WriteRecords(records);
            UserDataPrefs.Save();
        });
        state = SyncState.Idle;
        synchronisedToken = HttpManager.Instance.Token;

        // The data is uploaded again, because the service may have lost the tourist's data.
        foreach (var (key, text) in progress)
            if (text.Length > 0)
                HttpManager.Instance.AddUploadData(key, text);
    }

    // A user who already has data on this device keeps it, even if the service has lost this user and reports a new player.
    private static bool CanBindSharedProgress() => GlobalData.IsSynLocalData == 0 && !HasAnyDataVersion();

    private static bool HasUserProgress() => Managers.Any(static manager => FileCryptoHelper.ReadLocalDataFile(manager.DataKey, isOfUser: true).Length > 0);

    private static bool IsSharedProgressUnreadable() => Managers.Any(static manager =>
    {
        FileCryptoHelper.ReadLocalDataFile(manager.DataKey, isOfUser: false);
        return FileManager.Instance.IsUnreadable(FileCryptoHelper.GetDataFilePath(manager.DataKey, isOfUser: false));
    });

    // The copies get no version until they are uploaded to the account, so that the next login can start over if this one fails.
    private static void CopySharedProgress() => FileManager.Instance.SaveAtomically(static () =>
    {
        foreach (var manager in Managers)
            if (FileCryptoHelper.ReadLocalDataFile(manager.DataKey, isOfUser: false) is { Length: > 0 } text)
                BackupCopies.SaveWithBackup(manager.DataKey, text, isOfUser: true);
    });

    private static void BackUpAndClearSharedProgress()
    {
        foreach (var manager in Managers)
            BackupCopies.SaveWithBackup(manager.DataKey, "", isOfUser: false);
        FileCryptoHelper.SaveLocalDataFile(FileKey, "", isOfUser: false);
    }
}
