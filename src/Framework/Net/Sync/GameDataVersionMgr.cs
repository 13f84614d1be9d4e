using System.Globalization;

namespace Ferrox.Net;

/// <summary>Synchronises the player's data with the account at every login, and counts the data's versions in between.</summary>
/// <remarks>
/// Each save raises the data's version on the device, and an upload sets it to the account's version. At a login, the copy that
/// has changed replaces the other one. If both copies have changed, the data's manager chooses one, and the other copy is kept as a backup.
/// </remarks>
public sealed partial class GameDataVersionMgr
{
    private readonly List<string> downloadKeys = [];
    private readonly List<string> uploadKeys = [];
    private GameDataSyncReport syncReport = new("");
    private string synchronisedToken = "";
    private SyncState state;
    private bool hasUserChanged;
    private bool forceDownload;
    private bool forceUpload;
    private bool areManagersReloaded;

    public static GameDataVersionMgr Instance => PerGame<GameDataVersionMgr>.Instance;

    /// <summary>Whether the data on this device may be uploaded: only if it belongs to the account whose token the requests carry.</summary>
    internal bool CanUpload => state == SyncState.Transferring || (HttpManager.Instance.Token is { Length: > 0 } token && token == synchronisedToken);

    private static IEnumerable<DataManagerBase> Managers => DataManagerPool.Instance.Managers.Where(static manager => manager.AutoSyn);

    /// <summary>Starts to synchronise the data of the account that has logged in. The event "FX_LoginSynDataOver" is sent when this is done.</summary>
    /// <param name="isNewDevice">Whether the account is used on this device for the first time. Then all its data is downloaded.</param>
    /// <param name="isNewPlayer">Whether the account is new. Then it can take over the progress that was made on this device before any login.</param>
    public void UserLogin(long userId, bool isNewDevice, bool isNewPlayer)
    {
        var user = userId.ToString(CultureInfo.InvariantCulture);
        var lastUser = GlobalData.LoginUserID;
        syncReport = new GameDataSyncReport(user);
        syncReport.ReportLoginStartSynData(isNewDevice, isNewPlayer);
        CLog.ReleaseLog($"GameData:开始数据同步：Uid={user} IsNewPlayer={isNewPlayer} IsFocusUpdate={isNewDevice}");
        hasUserChanged = user != lastUser;
        if (hasUserChanged)
        {
            syncReport.ReportLoginSynDataChangeUser(lastUser);
            CLog.ReleaseLog("GameData:上次登陆的UserID:" + lastUser);
        }
        else
        {
            CLog.ReleaseLog("GameData:和上次登陆ID一样 不用刷新内存数据");
        }

        SwitchToUserFolder(user);
        CLog.ReleaseLog("GameData:IsSynLocalData：" + GlobalData.IsSynLocalData);
        forceDownload = isNewDevice && !HasAnyDataVersion();
        forceUpload = isNewPlayer && CanBindSharedProgress();
        if (isNewDevice || isNewPlayer)
            ResetCloudVersions();
        areManagersReloaded = false;
        downloadKeys.Clear();
        uploadKeys.Clear();
        state = SyncState.AwaitingVersions;
        // Data that cannot be read now would be replaced by the account's. So the login ends as after a failed request, and the next start tries again.
        if (IsVersionListUnreadable() || (forceUpload && IsSharedProgressUnreadable()))
            MsgDispatcher.SendMessage(
                GlobalEventType.HttpWebRequestError, "The progress from before this login cannot be read.", null, (int)HttpProtocolType.Version);
        else
            HttpManager.Instance.RequestDataVersions();
    }

    /// <summary>Stops the synchronisation after a failed login, and loads the data of the previous user again.</summary>
    public void CloseSynData()
    {
        // Answers to requests of the failed login must not arrive any more.
        HttpRequestSender.Current.CancelLoginRequests();
        state = SyncState.Idle;
        downloadKeys.Clear();
        uploadKeys.Clear();
        if (areManagersReloaded)
            ReloadManagers();
        areManagersReloaded = false;
    }

    /// <summary>Requests some of the account's data. The answer goes to <see cref="OnCloudData"/>.</summary>
    public void RequestPlayerData(IReadOnlyList<string> dataKeys) => HttpManager.Instance.RequestPlayerData(dataKeys);

    /// <summary>Keeps the data on this device although the account's copy has changed, too, and uploads it in place of that copy.</summary>
    internal void KeepAndUploadLocalData(string dataKey, string text, int cloudVersion)
    {
        SetCloudVersion(dataKey, cloudVersion, isChangedSince: true);
        if (downloadKeys.Contains(dataKey))
            uploadKeys.Add(dataKey);
        HttpManager.Instance.AddUploadData(dataKey, text);
    }

    /// <summary>Called with the versions of the account's data, by key.</summary>
    public void OnCloudVersions(IReadOnlyDictionary<string, int> cloudVersions)
    {
        if (state != SyncState.AwaitingVersions)
            return;
        // From an account without data there is nothing to download, even for a new device.
        forceDownload &= cloudVersions.Count > 0;
        // The account's data may come from another device and must not be overwritten, unless this device has begun to upload it.
        forceUpload &= !forceDownload && (cloudVersions.Count == 0 || HasUserProgress());
        if (forceDownload)
        {
            syncReport.ReportLoginFocusUpdate();
            CLog.ReleaseLog("GameData:强制下载数据");
        }

        if (forceUpload)
        {
            syncReport.ReportLoginFocusUpload();
            CLog.ReleaseLog("GameData:强制上传数据");
            CopySharedProgress();
        }

        if (hasUserChanged || forceDownload || forceUpload)
        {
            CLog.ReleaseLog("GameData:刷新一下内存数据");
            ReloadManagers();
        }

        StartTransfers(CreateSyncPlan(cloudVersions));
    }

    /// <summary>Called with some of the account's data, even if it was requested at another time than a login.</summary>
    public void OnCloudData(IEnumerable<CloudDataItem> items)
    {
        areManagersReloaded = true;
        foreach (var item in items)
        {
            DataManagerPool.Instance.OnReceiveServerData(item.dataKey, item.JsonData, item.versionNumber);
            if (downloadKeys.Remove(item.dataKey))
                CLog.Log($"收到游戏数据：,还剩{downloadKeys.Count}");
            if (item.versionNumber == -1)
                CLog.Warning($"GameData:数据[{item.dataKey}]版本号异常[-1]");
        }

        ApplyTransfer(static () => { });
    }

    /// <summary>Called with the new versions of the data after an upload.</summary>
    public void OnUploadReply(IReadOnlyDictionary<string, int> versions)
    {
        var uploads = HttpManager.Instance.LoginTransmitter?.LastUploadedData;
        ApplyTransfer(() =>
        {
            foreach (var (key, version) in versions)
            {
                CLog.Log("GameData:数据上传成功" + key);
                if (uploadKeys.Remove(key))
                    CLog.Log($"GameData:剩余同步数据个数{uploadKeys.Count}");
                if (version >= 0 && uploads?.GetValueOrDefault(key) is { } text)
                    SetCloudVersion(key, version, isChangedSince: text != FileCryptoHelper.ReadLocalDataFile(key, isOfUser: true));
            }
        });
    }

    private static void SwitchToUserFolder(string user)
    {
        GlobalData.LoginUserID = user;
        GamePath.Instance.ReshMineGameDataPath();
        GamePath.Instance.CreateUserFolder(user);
    }

    private SyncPlan CreateSyncPlan(IReadOnlyDictionary<string, int> cloudVersions)
    {
        if (forceDownload)
            return new SyncPlan([.. cloudVersions.Keys], []);
        var known = ReadRecords();
        var local = Managers
            .Select(manager => known.Find(record => record.dataKey == manager.DataKey) ?? new DataVersionRecord { dataKey = manager.DataKey })
            .ToArray();
        if (forceUpload)
            return new SyncPlan([], [.. local.Select(static record => record.dataKey)]);
        return SyncPlan.Create(local, cloudVersions);
    }

    private void StartTransfers(SyncPlan plan)
    {
        state = SyncState.Transferring;
        downloadKeys.AddRange(plan.DownloadKeys);
        uploadKeys.AddRange(plan.UploadKeys);
        ApplyTransfer(QueueUploads);
        if (uploadKeys.Count > 0)
            syncReport.ReportLoginSynDataNeedUploadData(uploadKeys);
        if (downloadKeys.Count == 0)
            return;
        foreach (var key in downloadKeys)
            CLog.Log("需要下载的数据：" + key);
        syncReport.ReportLoginSynDataNeedUpdateData(downloadKeys);
        RequestPlayerData(downloadKeys);
    }

    // The files are up to date, because everything was saved before the login. A manager without data has nothing to upload.
    private void QueueUploads()
    {
        foreach (var manager in Managers.Where(manager => uploadKeys.Contains(manager.DataKey)))
        {
            if (FileCryptoHelper.ReadLocalDataFile(manager.DataKey, isOfUser: true) is { Length: > 0 } text)
            {
                CLog.Log($"Login:需要上传数据[{manager.DataKey}]");
                HttpManager.Instance.AddUploadData(manager.DataKey, text);
            }
            else
            {
                uploadKeys.Remove(manager.DataKey);
                manager.OnServerDataMissing();
            }
        }
    }

    private void ReloadManagers()
    {
        areManagersReloaded = true;
        foreach (var manager in Managers)
            manager.UpdataData(fromServer: false);
    }

    // The last transfer and the login are saved together, so that the next start never finds one of them without the other.
    private void ApplyTransfer(Action change)
    {
        var isInStep = false;
        FileManager.Instance.SaveAtomically(() =>
        {
            change();
            isInStep = state == SyncState.Transferring && downloadKeys.Count == 0 && uploadKeys.Count == 0;
            if (isInStep)
                SaveLoginAndClearBoundProgress();
        });
        if (isInStep)
            FinishSync();
    }

    private void SaveLoginAndClearBoundProgress()
    {
        if (forceUpload)
        {
            CLog.ReleaseLog("Login:账号数据同步 强制上传数据完成，把本地数据标识成无法再次绑定");
            GlobalData.IsSynLocalData = 1;
            BackUpAndClearSharedProgress();
        }

        UserDataPrefs.Save();
    }

    private void FinishSync()
    {
        syncReport.ReportLoginSynDataActionSucess();
        state = SyncState.Idle;
        synchronisedToken = HttpManager.Instance.Token;
        CLog.ReleaseLog("Login:同步数据完成");
        MsgDispatcher.SendMessage(GlobalEventType.LoginSynDataOver);
    }
}
