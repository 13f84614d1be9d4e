using Ferrox.Net;

namespace Ferrox;

/// <content>What becomes of the server's copy, and of the one here.</content>
public abstract partial class DataManagerBase
{
    /// <summary>Whether device and server had both changed since they agreed, so that one of the copies was set aside.</summary>
    protected bool HasParted { get; set; }

    /// <summary>From here on all that is saved counts, also after a loss.</summary>
    /// <param name="version">-1 when the server gave none.</param>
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

    /// <summary>What is here counts, also if it began after a loss.</summary>
    internal void ServerHasNothing()
    {
        if (BeganAfterLoss)
            GameDataVersionMgr.Instance.ConfirmGameVer(DataKey);
    }

    /// <summary>Whether the server's copy can take the place of the one here.</summary>
    protected virtual bool IsOfUse(string serverText) => true;

    /// <summary>How far the player has come in it. Of two copies that have both changed the one that is further stays, or else the one with more saves.</summary>
    protected virtual int ProgressIn(string text) => 0;

    // What this folder has sent itself, without hearing that it arrived, is no second device's.
    private bool IsOwn(string serverText) => GameDataVersionMgr.Instance.HasSent(DataKey, serverText);

    // Only where both have changed is there a choice.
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
