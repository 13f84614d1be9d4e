using Ferrox.Login;
using Ferrox.Net;

namespace Ferrox;

/// <summary>Loads and saves one part of the player's data. Subclasses convert the data to text and back.</summary>
public abstract partial class DataManagerBase
{
    private SavedTextFingerprint lastSavedFingerprint;

    /// <summary>Whether saving writes the file too, and not only the server's copy.</summary>
    public bool SaveLocal { get; internal set; } = true;

    /// <summary>Whether the data belongs to the player who is logged in, and is synchronised with the server.</summary>
    public bool AutoSyn { get; set; } = true;

    /// <summary>The name of the file, and of the data on the server.</summary>
    public virtual string DataKey => GetType().Name;

    /// <summary>Whether the file could not be read, for example because another program blocks it. Then nothing is saved until the next start.</summary>
    protected bool IsUnreadable => FileManager.Instance.IsUnreadable(FilePath);

    protected string FilePath => FileCryptoHelper.GetDataFilePath(DataKey, AutoSyn);

    private bool UsesServer => AutoSyn && AppUserManager.Instance.IsUseServer;

    private bool CountsVersions => AutoSyn && !HasUnversionedFile;

    public abstract void OnInit();

    /// <summary>Converts the data to text, and passes it to <see cref="SaveLocalData"/>.</summary>
    public abstract void OnSave();

    public abstract void OnRelease();

    /// <summary>Loads the data and passes it to <see cref="UpdateDataCallBack"/>: from the file immediately, or from the server later.</summary>
    public virtual void UpdataData(bool fromServer)
    {
        if (fromServer && UsesServer)
            GameDataVersionMgr.Instance.RequestPlayerData([DataKey]);
        else
            UpdateDataCallBack(ReadLocalData());
    }

    public void NotifyServerTime(long serverTime) => SynServerTime(serverTime);

    /// <summary>Whether this manager itself tells the player that the file <see cref="IsUnreadable"/>.</summary>
    protected internal virtual bool HasOwnUnreadableFileNotice(string path) => false;

    /// <summary>The version number of the next save, for data that contains its own version; -1 while versions are not counted.</summary>
    protected int GetNextVersion()
    {
        RestoreVersion();
        return CountsVersions ? GameDataVersionMgr.Instance.GetVersion(DataKey) + 1 : -1;
    }

    /// <summary>Writes the file, and uploads the text to the server. If nothing has changed, this is only done during a login.</summary>
    protected virtual void SaveLocalData(string text)
    {
        // The file could not be read, so its content is unknown. Neither the file nor the server's copy may be overwritten.
        if (IsUnreadable)
            return;
        var save = new SavedTextFingerprint(FilePath, text);
        if (lastSavedFingerprint.IsUpToDateWith(save) && AppUserManager.Instance.LoginProcedure is not { IsLogining: true })
        {
            CLog.Log($"[{DataKey}]数据没有发生变化，不存储");
            return;
        }

        var counts = CountsVersions;
        FileManager.Instance.SaveAtomically(() =>
        {
            if (SaveLocal && WriteLocal(text, save) && counts)
                GameDataVersionMgr.Instance.AddGameVer(DataKey);
        });
        if (counts && UsesServer)
            HttpManager.Instance.AddUploadData(DataKey, text);
    }

    /// <summary>Reads the text from the file. Empty if there is no file, if it is damaged, or if it cannot be read at the moment.</summary>
    protected virtual string ReadLocalData()
    {
        var text = FileCryptoHelper.ReadLocalDataFile(DataKey, AutoSyn, out var isDamaged);
        if (isDamaged || IsFileMissing)
            text = RecoverFromLoss();
        RestoreVersion();
        return text;
    }

    protected virtual void UpdateDataCallBack(string text) { }

    protected virtual void SynServerTime(long serverTime) { }

    // Only what was really written counts as saved, so that a failed save is tried again.
    private bool WriteLocal(string text, SavedTextFingerprint save)
    {
        if (ILoginProcedure.accountType < AccountType.None || !FileCryptoHelper.SaveLocalDataFile(DataKey, text, AutoSyn))
            return false;
        lastSavedFingerprint = save;
        return true;
    }
}
