using Ferrox.Login;
using Ferrox.Net;

namespace Ferrox;

/// <summary>Owner of one block of the player's data, which it turns into text and back.</summary>
public abstract partial class DataManagerBase
{
    private SavedText lastSave;

    /// <summary>Whether saving writes the file too, and not only the server's copy.</summary>
    public bool SaveLocal { get; internal set; } = true;

    /// <summary>The data belongs to the player who is logged in, and is kept in step with the server.</summary>
    public bool AutoSyn { get; set; } = true;

    /// <summary>Names the file and the server's record.</summary>
    public virtual string DataKey => GetType().Name;

    /// <summary>Whether another program kept the file from being read, so that this run does not save.</summary>
    protected bool IsHeld => FileManager.Instance.IsHeld(FilePath);

    protected string FilePath => FileCryptoHelper.PathOf(DataKey, AutoSyn);

    private bool UsesServer => AutoSyn && AppUserManager.Instance.IsUseServer;

    private bool Counts => AutoSyn && !BeganAfterLoss;

    public abstract void OnInit();

    /// <summary>Makes the text and hands it to <see cref="SaveLocalData"/>.</summary>
    public abstract void OnSave();

    public abstract void OnRelease();

    /// <summary>Has the data delivered to <see cref="UpdateDataCallBack"/>: at once from the file, or later from the server.</summary>
    public virtual void UpdataData(bool fromServer)
    {
        if (fromServer && UsesServer)
            GameDataVersionMgr.Instance.RequestPlayerData([DataKey]);
        else
            UpdateDataCallBack(ReadLocalData());
    }

    public void NotifyServerTime(long serverTime) => SynServerTime(serverTime);

    /// <summary>Whether this manager itself tells the player that the file is held.</summary>
    protected internal virtual bool TellsOfHeldFile(string path) => false;

    /// <summary>Which version the next save is, for data that holds it as well; -1 while saves do not count.</summary>
    protected int NextVersion()
    {
        RestoreVersion();
        return Counts ? GameDataVersionMgr.Instance.VersionOf(DataKey) + 1 : -1;
    }

    /// <summary>Writes the file and queues the text for the server; during a login also when nothing has changed.</summary>
    protected virtual void SaveLocalData(string text)
    {
        // What the file holds is not known, so nothing may take its place, here or on the server.
        if (IsHeld)
            return;
        var save = new SavedText(FilePath, text);
        if (lastSave.Covers(save) && AppUserManager.Instance.LoginProcedure is not { IsLogining: true })
        {
            CLog.Log($"[{DataKey}]数据没有发生变化，不存储");
            return;
        }

        var counts = Counts;
        FileManager.Instance.SaveTogether(() =>
        {
            if (SaveLocal && WriteLocal(text, save) && counts)
                GameDataVersionMgr.Instance.AddGameVer(DataKey);
        });
        if (counts && UsesServer)
            HttpManager.Instance.AddUploadData(DataKey, text);
    }

    /// <summary>Empty when there is no file, a damaged one, or one that cannot be read in this run.</summary>
    protected virtual string ReadLocalData()
    {
        var text = FileCryptoHelper.ReadLocalDataFile(DataKey, AutoSyn, out var isDamaged);
        if (isDamaged || IsGone)
            text = BeginAfterLoss();
        RestoreVersion();
        return text;
    }

    protected virtual void UpdateDataCallBack(string text) { }

    protected virtual void SynServerTime(long serverTime) { }

    // Only what was really written counts as saved, so that a failed save is tried again.
    private bool WriteLocal(string text, SavedText save)
    {
        if (ILoginProcedure.accountType < AccountType.None || !FileCryptoHelper.SaveLocalDataFile(DataKey, text, AutoSyn))
            return false;
        lastSave = save;
        return true;
    }
}
