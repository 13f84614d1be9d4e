using Ferrox.Login;
using Ferrox.Net;
using VexaSDK;

namespace Ferrox;

/// <summary>Owner of one block of the player's data, which it turns into text and back.</summary>
public abstract class DataManagerBase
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

    /// <summary>Whether the data was found damaged or gone.</summary>
    protected bool IsLost { get; set; }

    protected string FilePath => FileCryptoHelper.PathOf(DataKey, AutoSyn);

    private bool UsesServer => AutoSyn && AppUserManager.Instance.IsUseServer;

    // A file and its version are written together; after a loss there is only the file, until the server has answered.
    private bool BeganAfterLoss => AutoSyn && File.Exists(FilePath) && !GameDataVersionMgr.Instance.HasGameVer(DataKey);

    private bool Counts => AutoSyn && !BeganAfterLoss;

    private bool IsGone => AutoSyn && !File.Exists(FilePath) && !IsHeld && GameDataVersionMgr.Instance.HasGameVer(DataKey);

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

    /// <summary>From here on all that is saved counts, also after a loss.</summary>
    /// <param name="version">-1 when the server gave none.</param>
    internal void TakeServerData(string text, int version)
    {
        var isUsed = text.Length > 0 && IsOfUse(text);
        FileManager.Instance.SaveTogether(() =>
        {
            if (isUsed)
                Replace(text, version);
            else
                ServerHasNothing();
        });
        UpdateDataCallBack(isUsed ? text : ReadLocalData());
    }

    /// <summary>What is here counts, also if it began after a loss.</summary>
    internal void ServerHasNothing()
    {
        if (BeganAfterLoss)
            GameDataVersionMgr.Instance.ConfirmGameVer(DataKey);
    }

    /// <summary>Whether this manager itself tells the player that the file is held.</summary>
    protected internal virtual bool TellsOfHeldFile(string path) => false;

    /// <summary>Which version the next save is, for data that holds it as well; -1 while saves do not count.</summary>
    protected int NextVersion()
    {
        RestoreVersion();
        return Counts ? GameDataVersionMgr.Instance.VersionOf(DataKey) + 1 : -1;
    }

    /// <summary>Which version the data itself says it is; -1 if it does not, or is another player's.</summary>
    protected virtual int VersionIn(string text) => -1;

    /// <summary>Whether the server's copy takes the place of the one here.</summary>
    protected virtual bool IsOfUse(string serverText) => true;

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
            BeginAfterLoss();
        RestoreVersion();
        return text;
    }

    /// <summary>For a text that means nothing to its owner: keeps the file under another name, and begins as after any loss.</summary>
    protected void SetAside(string damage)
    {
        FileManager.Instance.SetAside(FilePath, damage);
        BeginAfterLoss();
    }

    protected virtual void UpdateDataCallBack(string text) { }

    protected virtual void SynServerTime(long serverTime) { }

    private void Replace(string text, int version)
    {
        var versions = GameDataVersionMgr.Instance;
        if (versions.IsChanged(DataKey) && FileCryptoHelper.ReadLocalDataFile(DataKey, AutoSyn) is var replaced && replaced != text)
            AsideCopies.Keep(DataKey, replaced, AutoSyn);
        if (!WriteLocal(text, new SavedText(FilePath, text)))
            return;
        if (version >= 0)
            versions.SetGameVer(DataKey, version, isChangedSince: false);
        else
            versions.ConfirmGameVer(DataKey);
    }

    // Only what was really written counts as saved, so that a failed save is tried again.
    private bool WriteLocal(string text, SavedText save)
    {
        if (ILoginProcedure.accountType < AccountType.None || !FileCryptoHelper.SaveLocalDataFile(DataKey, text, AutoSyn))
            return false;
        lastSave = save;
        return true;
    }

    // If only the list of versions is lost, what is here is as new as ever.
    private void RestoreVersion()
    {
        if (BeganAfterLoss && VersionIn(FileCryptoHelper.ReadLocalDataFile(DataKey, AutoSyn)) is >= 0 and var version)
            GameDataVersionMgr.Instance.RestoreGameVer(DataKey, version);
    }

    // However it came to it, having nothing must not count as newer than what the server has. The empty file remembers that.
    private void BeginAfterLoss()
    {
        IsLost = true;
        if (!AutoSyn)
            return;
        FileManager.Instance.SaveTogether(() =>
        {
            FileCryptoHelper.SaveLocalDataFile(DataKey, "", isOfUser: true);
            GameDataVersionMgr.Instance.RemoveGameVer(DataKey);
        });
    }
}
