using Ferrox.Net;

namespace Ferrox;

/// <content>Chooses between the server's copy of the data and the one on this device.</content>
public abstract partial class DataManagerBase
{
    /// <summary>Whether both the device and the server had changed the data, so that one of the copies had to be kept as a backup.</summary>
    protected bool HasParted { get; set; }

    /// <summary>Chooses between the server's copy and the one on this device. From now on, saves get version numbers again, even after a loss of data.</summary>
    /// <param name="version">The version of the server's copy; -1 if the server has sent none.</param>
    internal void TakeServerData(string text, int version)
    {
        var isUsed = text.Length > 0 && IsOfUse(text);
        FileManager.Instance.SaveTogether(() =>
        {
            if (!isUsed)
                ServerHasNothing();
            else if (KeepsOwn(text, version))
                isUsed = false;
            else
                Replace(text, version);
        });
        UpdateDataCallBack(isUsed ? text : ReadLocalData());
    }

    /// <summary>Called if the server has no usable copy. The data on this device is then valid, even if it began after a loss.</summary>
    internal void ServerHasNothing()
    {
        if (BeganAfterLoss)
            GameDataVersionMgr.Instance.ConfirmGameVer(DataKey);
    }

    /// <summary>Whether the server's copy can replace the one on this device.</summary>
    protected virtual bool IsOfUse(string serverText) => true;

    /// <summary>How far the player has come in this copy. If device and server have both changed, the copy with more progress stays, or else the one with more saves.</summary>
    protected virtual int ProgressIn(string text) => 0;

    // Whether the server's text was sent from here in an upload that was never confirmed. Then no other device has changed the data.
    private bool IsOwn(string serverText) => GameDataVersionMgr.Instance.HasSent(DataKey, serverText);

    // There is a choice only if both the device and the server have changed the data.
    private bool KeepsOwn(string serverText, int version)
    {
        var versions = GameDataVersionMgr.Instance;
        var text = FileCryptoHelper.ReadLocalDataFile(DataKey, AutoSyn);
        if (text.Length == 0 || text == serverText || !versions.HasParted(DataKey, version))
            return false;
        var isNewer = versions.VersionOf(DataKey) > version;
        if (!isNewer || !IsOwn(serverText))
        {
            HasParted = true;
            var (here, there) = (ProgressIn(text), ProgressIn(serverText));
            if (here < there || (here == there && !isNewer))
                return false;
            AsideCopies.Keep(DataKey, serverText, AutoSyn);
        }

        versions.KeepOwn(DataKey, text, version);
        return true;
    }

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
}
