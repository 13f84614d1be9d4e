using System.Globalization;

namespace Ferrox.Net;

/// <content>An account takes over what somebody played without it. It ends up in one place only, or the next account would get it too.</content>
public sealed partial class GameDataVersionMgr
{
    /// <summary>The account has taken over what the tourist had who was logged in until now, and so it does here.</summary>
    internal void OnBound(long userId)
    {
        var progress = Managers.Select(static manager => (manager.DataKey, Text: FileCryptoHelper.ReadLocalDataFile(manager.DataKey, isOfUser: true))).ToArray();
        var records = Read();
        FileManager.Instance.SaveTogether(() =>
        {
            foreach (var (key, _) in progress)
                AsideCopies.Replace(key, "", isOfUser: true);
            Write([]);
            EnterFolderOf(userId.ToString(CultureInfo.InvariantCulture));
            foreach (var (key, text) in progress)
                AsideCopies.Replace(key, text, isOfUser: true);
            Write(records);
            UserDataPrefs.Save();
        });
        (state, tokenInStep) = (SyncState.Idle, HttpManager.Instance.Token);

        // The service may have lost the tourist.
        foreach (var (key, text) in progress)
            if (text.Length > 0)
                HttpManager.Instance.AddUploadData(key, text);
    }

    // Whoever has data of their own here keeps it, also with a service that no longer knows them.
    private static bool CanBind() => GlobalData.IsSynLocalData == 0 && !HasGameVer();

    private static bool HasBegunToBind() => Managers.Any(static manager => FileCryptoHelper.ReadLocalDataFile(manager.DataKey, isOfUser: true).Length > 0);

    private static bool IsSharedProgressHeld() => Managers.Any(static manager =>
    {
        FileCryptoHelper.ReadLocalDataFile(manager.DataKey, isOfUser: false);
        return FileManager.Instance.IsHeld(FileCryptoHelper.PathOf(manager.DataKey, isOfUser: false));
    });

    // It has no version until the account has it too, so that a login that fails is as none at all.
    private static void CopySharedProgress() => FileManager.Instance.SaveTogether(static () =>
    {
        foreach (var manager in Managers)
            if (FileCryptoHelper.ReadLocalDataFile(manager.DataKey, isOfUser: false) is { Length: > 0 } text)
                AsideCopies.Replace(manager.DataKey, text, isOfUser: true);
    });

    private static void SetSharedProgressAside()
    {
        foreach (var manager in Managers)
            AsideCopies.Replace(manager.DataKey, "", isOfUser: false);
        FileCryptoHelper.SaveLocalDataFile(FileKey, "", isOfUser: false);
    }
}
