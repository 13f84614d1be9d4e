using System.Globalization;

namespace Ferrox.Net;

/// <summary>Brings the player's data in step with the account's at every login, and keeps count of it in between.</summary>
/// <remarks>
/// What is saved counts up its version on the device, and an upload gives it the account's. At a login the copy that has
/// changed takes the place of the other. If both have, the data's owner chooses, and the device sets the other one aside.
/// </remarks>
public sealed partial class GameDataVersionMgr
{
    private readonly List<string> downloadKeys = [];
    private readonly List<string> uploadKeys = [];
    private GameDataSyncReport report = new("");
    private string tokenInStep = "";
    private SyncState state;
    private bool isAnotherUser;
    private bool forceDownload;
    private bool forceUpload;
    private bool isReloaded;

    public static GameDataVersionMgr Instance => PerGame<GameDataVersionMgr>.Instance;

    /// <summary>Only once the data is that of the account whose token all requests carry.</summary>
    internal bool MayUpload => state == SyncState.Transferring || (HttpManager.Instance.Token is { Length: > 0 } token && token == tokenInStep);

    private static IEnumerable<DataManagerBase> Managers => DataManagerPool.Instance.Managers.Where(static manager => manager.AutoSyn);

    /// <summary>The account has logged in; "FX_LoginSynDataOver" tells when device and account hold the same.</summary>
    /// <param name="isNewDevice">Whether the account was never used here, so that all that it has comes here.</param>
    /// <param name="isNewPlayer">Whether the account is new, and may take over what was played here before any login.</param>
    public void UserLogin(long userId, bool isNewDevice, bool isNewPlayer)
    {
        var (user, lastUser) = (userId.ToString(CultureInfo.InvariantCulture), GlobalData.LoginUserID);
        report = new GameDataSyncReport(user);
        report.ReportLoginStartSynData(isNewDevice, isNewPlayer);
        CLog.ReleaseLog($"GameData:开始数据同步：Uid={user} IsNewPlayer={isNewPlayer} IsFocusUpdate={isNewDevice}");
        isAnotherUser = user != lastUser;
        if (isAnotherUser)
        {
            report.ReportLoginSynDataChangeUser(lastUser);
            CLog.ReleaseLog("GameData:上次登陆的UserID:" + lastUser);
        }
        else
        {
            CLog.ReleaseLog("GameData:和上次登陆ID一样 不用刷新内存数据");
        }

        EnterFolderOf(user);
        CLog.ReleaseLog("GameData:IsSynLocalData：" + GlobalData.IsSynLocalData);
        forceDownload = isNewDevice && !HasGameVer();
        forceUpload = isNewPlayer && CanBind();
        if (isNewDevice || isNewPlayer)
            ForgetCloudVersions();
        isReloaded = false;
        downloadKeys.Clear();
        uploadKeys.Clear();
        state = SyncState.AwaitingVersions;
        // What the account has would take its place. So this ends the login like a request that failed; the next start tries again.
        if (IsListHeld() || (forceUpload && IsSharedProgressHeld()))
            MsgDispatcher.SendMessage(GlobalEventType.HttpWebRequestError, "What was played before this login cannot be read.", null, (int)HttpProtocolType.Version);
        else
            HttpManager.Instance.RequestDataVersions();
    }

    /// <summary>The login has failed, and the last user is back: so is their data.</summary>
    public void CloseSynData()
    {
        // No answer to it may come any more.
        HttpExchange.Current.DropRequestsOfLogin();
        state = SyncState.Idle;
        downloadKeys.Clear();
        uploadKeys.Clear();
        if (isReloaded)
            Reload();
        isReloaded = false;
    }

    /// <summary>The answer reaches <see cref="OnCloudData"/>.</summary>
    public void RequestPlayerData(IReadOnlyList<string> dataKeys) => HttpManager.Instance.RequestPlayerData(dataKeys);

    /// <summary>What is here stays in spite of what the account has changed, and takes its place there.</summary>
    internal void KeepOwn(string dataKey, string text, int cloudVersion)
    {
        SetGameVer(dataKey, cloudVersion, isChangedSince: true);
        if (downloadKeys.Contains(dataKey))
            uploadKeys.Add(dataKey);
        HttpManager.Instance.AddUploadData(dataKey, text);
    }

    /// <summary>What the account has, by key.</summary>
    public void OnCloudVersions(IReadOnlyDictionary<string, int> cloudVersions)
    {
        if (state != SyncState.AwaitingVersions)
            return;
        // An account without data has nothing to give, also to a new device.
        forceDownload &= cloudVersions.Count > 0;
        // What it has may come from another device, unless this one has begun to give it.
        forceUpload &= !forceDownload && (cloudVersions.Count == 0 || HasBegunToBind());
        if (forceDownload)
        {
            report.ReportLoginFocusUpdate();
            CLog.ReleaseLog("GameData:强制下载数据");
        }

        if (forceUpload)
        {
            report.ReportLoginFocusUpload();
            CLog.ReleaseLog("GameData:强制上传数据");
            CopySharedProgress();
        }

        if (isAnotherUser || forceDownload || forceUpload)
        {
            CLog.ReleaseLog("GameData:刷新一下内存数据");
            Reload();
        }

        StartTransfers(Decide(cloudVersions));
    }

    /// <summary>What the account holds of some keys, also if somebody has asked for it at another time than a login.</summary>
    public void OnCloudData(IEnumerable<CloudDataItem> items)
    {
        isReloaded = true;
        foreach (var item in items)
        {
            DataManagerPool.Instance.OnReceiveServerData(item.dataKey, item.JsonData, item.versionNumber);
            if (downloadKeys.Remove(item.dataKey))
                CLog.Log($"收到游戏数据：,还剩{downloadKeys.Count}");
            if (item.versionNumber == -1)
                CLog.Warning($"GameData:数据[{item.dataKey}]版本号异常[-1]");
        }

        TakeOver(static () => { });
    }

    /// <summary>The versions that an upload has made.</summary>
    public void OnUploadReply(IReadOnlyDictionary<string, int> versions)
    {
        var uploads = HttpManager.Instance.LoginTransmitter?.LastUpload;
        TakeOver(() =>
        {
            foreach (var (key, version) in versions)
            {
                CLog.Log("GameData:数据上传成功" + key);
                if (uploadKeys.Remove(key))
                    CLog.Log($"GameData:剩余同步数据个数{uploadKeys.Count}");
                if (version >= 0 && uploads?.GetValueOrDefault(key) is { } text)
                    SetGameVer(key, version, isChangedSince: text != FileCryptoHelper.ReadLocalDataFile(key, isOfUser: true));
            }
        });
    }

    private static void EnterFolderOf(string user)
    {
        GlobalData.LoginUserID = user;
        GamePath.Instance.ReshMineGameDataPath();
        GamePath.Instance.CreateUserFolder(user);
    }

    private DataTransfers Decide(IReadOnlyDictionary<string, int> cloudVersions)
    {
        if (forceDownload)
            return new DataTransfers([.. cloudVersions.Keys], []);
        var known = Read();
        var local = Managers.Select(manager => known.Find(record => record.dataKey == manager.DataKey) ?? new DataVersionRecord { dataKey = manager.DataKey }).ToArray();
        return forceUpload ? new DataTransfers([], [.. local.Select(static record => record.dataKey)]) : DataTransfers.Decide(local, cloudVersions);
    }

    private void StartTransfers(DataTransfers transfers)
    {
        state = SyncState.Transferring;
        downloadKeys.AddRange(transfers.DownloadKeys);
        uploadKeys.AddRange(transfers.UploadKeys);
        TakeOver(QueueUploads);
        if (uploadKeys.Count > 0)
            report.ReportLoginSynDataNeedUploadData(uploadKeys);
        if (downloadKeys.Count == 0)
            return;
        foreach (var key in downloadKeys)
            CLog.Log("需要下载的数据：" + key);
        report.ReportLoginSynDataNeedUpdateData(downloadKeys);
        RequestPlayerData(downloadKeys);
    }

    // What is unsaved was saved before the login. Where there is no data, nothing needs to go anywhere.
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
                manager.ServerHasNothing();
            }
        }
    }

    private void Reload()
    {
        isReloaded = true;
        foreach (var manager in Managers)
            manager.UpdataData(fromServer: false);
    }

    // What makes the data whole and the login that it belongs to are one save, so that no start finds one without the other.
    private void TakeOver(Action change)
    {
        var isInStep = false;
        FileManager.Instance.SaveTogether(() =>
        {
            change();
            isInStep = state == SyncState.Transferring && downloadKeys.Count == 0 && uploadKeys.Count == 0;
            if (isInStep)
                SaveLogin();
        });
        if (isInStep)
            FinishSync();
    }

    private void SaveLogin()
    {
        if (forceUpload)
        {
            CLog.ReleaseLog("Login:账号数据同步 强制上传数据完成，把本地数据标识成无法再次绑定");
            GlobalData.IsSynLocalData = 1;
            SetSharedProgressAside();
        }

        UserDataPrefs.Save();
    }

    private void FinishSync()
    {
        report.ReportLoginSynDataActionSucess();
        (state, tokenInStep) = (SyncState.Idle, HttpManager.Instance.Token);
        CLog.ReleaseLog("Login:同步数据完成");
        MsgDispatcher.SendMessage(GlobalEventType.LoginSynDataOver);
    }
}
