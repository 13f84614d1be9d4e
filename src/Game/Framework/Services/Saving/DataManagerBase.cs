using Ferrox.Login;
using Ferrox.Net;
using VexaSDK;

namespace Ferrox;

/// <summary>Owner of one block of the player's data, which it turns into text and back.</summary>
public abstract class DataManagerBase
{
    private SavedText lastSave;
    private bool hasLostData;
    private string? firstDigestSinceLoss;

    /// <summary>Whether saving writes the file too, and not only the server's copy.</summary>
    public bool SaveLocal { get; internal set; } = true;

    /// <summary>The data belongs to the player who is logged in, and is kept in step with the server.</summary>
    public bool AutoSyn { get; set; } = true;

    /// <summary>Names the file and the server's record.</summary>
    public virtual string DataKey => GetType().Name;

    private bool UsesServer => AutoSyn && AppUserManager.Instance.IsUseServer;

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

    internal void TakeServerData(string text)
    {
        UpdateDataCallBack(text);
        hasLostData = false;
        WriteLocal(text, SavedTextOf(text));
    }

    /// <summary>Writes the file and queues the text for the server; during a login also when nothing has changed.</summary>
    protected virtual void SaveLocalData(string text)
    {
        var save = SavedTextOf(text);
        if (lastSave.Covers(save) && AppUserManager.Instance.LoginProcedure is not { IsLogining: true })
        {
            CLog.Log($"[{DataKey}]数据没有发生变化，不存储");
            return;
        }

        var isUploaded = !IsStillEmpty(text) && UsesServer;
        if (SaveLocal && WriteLocal(text, save) && isUploaded)
            GameDataVersionMgr.Instance.AddGameVer(DataKey);
        if (isUploaded)
            HttpManager.Instance.AddUploadData(DataKey, text);
    }

    /// <summary>Empty when there is no file, or a damaged one.</summary>
    protected virtual string ReadLocalData()
    {
        var text = FileCryptoHelper.ReadLocalDataFile(DataKey, AutoSyn, out var isDamaged);
        if (isDamaged)
            (hasLostData, firstDigestSinceLoss) = (true, null);
        // However it came to it, having nothing must not count as newer than what the server has.
        if (AutoSyn && text.Length == 0)
            GameDataVersionMgr.Instance.RemoveGameVer(DataKey);
        return text;
    }

    protected virtual void UpdateDataCallBack(string text) { }

    protected virtual void SynServerTime(long serverTime) { }

    private SavedText SavedTextOf(string text) => new(FileCryptoHelper.PathOf(DataKey, AutoSyn), text);

    // Only what was really written counts as saved, so that a failed save is tried again.
    private bool WriteLocal(string text, SavedText save)
    {
        if (ILoginProcedure.accountType < AccountType.None || !FileCryptoHelper.SaveLocalDataFile(DataKey, text, AutoSyn))
            return false;
        lastSave = save;
        return true;
    }

    // Whoever lost the file begins with nothing, and nothing must not replace the server's copy: play has to change it first.
    private bool IsStillEmpty(string text)
    {
        if (hasLostData && text.Length > 0)
        {
            var digest = MD5Utils.MD5(text);
            firstDigestSinceLoss ??= digest;
            hasLostData = digest == firstDigestSinceLoss;
        }

        return hasLostData;
    }
}
