using Ferrox.Net;

namespace Ferrox;

/// <content>Chooses between the server's copy of the data and the one on this device.</content>
public abstract partial class DataManagerBase
{
    /// <summary>Whether both the device and the server had changed the data, so that one of the copies had to be kept as a backup.</summary>
    protected bool HadServerConflict { get; set; }

    /// <summary>Chooses between the server's copy and the one on this device. From now on, saves are counted, even after a loss of data.</summary>
    /// <param name="version">The version of the server's copy; -1 if it is not known.</param>
    internal void ResolveServerData(string text, int version)
    {
        var isUsed = text.Length > 0 && IsServerDataUsable(text);
        FileManager.Instance.SaveAtomically(() =>
        {
            if (!isUsed)
                OnServerDataMissing();
            else if (TryKeepAndUploadLocalData(text, version))
                isUsed = false;
            else
                ReplaceLocalData(text, version);
        });
        UpdateDataCallBack(isUsed ? text : ReadLocalData());
    }

    /// <summary>Called if the server has no usable copy. The data on this device is then valid, even if it began after a loss.</summary>
    internal void OnServerDataMissing()
    {
        if (HasUnversionedFile)
            GameDataVersionMgr.Instance.EnsureDataVersion(DataKey);
    }

    /// <summary>Whether the server's copy can replace the one on this device.</summary>
    protected virtual bool IsServerDataUsable(string serverText) => true;

    /// <summary>
    /// How far the player has come in this copy. If device and server have both changed, the copy with more progress stays,
    /// or else the one with more saves.
    /// </summary>
    protected virtual int GetPlayerProgress(string text) => 0;

    // Whether the server's text was sent from here in an upload that was never confirmed. Then no other device has changed the data.
    private bool WasSentByThisDevice(string serverText) => GameDataVersionMgr.Instance.WasTextSent(DataKey, serverText);

    // There is a choice only if both the device and the server have changed the data.
    private bool TryKeepAndUploadLocalData(string serverText, int version)
    {
        var versions = GameDataVersionMgr.Instance;
        var text = FileCryptoHelper.ReadLocalDataFile(DataKey, AutoSyn);
        if (text.Length == 0 || text == serverText || !versions.HasConflict(DataKey, version))
            return false;
        var isNewer = versions.GetVersion(DataKey) > version;
        if (!isNewer || !WasSentByThisDevice(serverText))
        {
            HadServerConflict = true;
            var (here, there) = (GetPlayerProgress(text), GetPlayerProgress(serverText));
            if (here < there || (here == there && !isNewer))
                return false;
            BackupCopies.AddCopy(DataKey, serverText, AutoSyn);
        }

        versions.KeepAndUploadLocalData(DataKey, text, version);
        return true;
    }

    private void ReplaceLocalData(string text, int version)
    {
        var versions = GameDataVersionMgr.Instance;
        if (versions.HasLocalChanges(DataKey) && FileCryptoHelper.ReadLocalDataFile(DataKey, AutoSyn) is var replaced && replaced != text)
            BackupCopies.AddCopy(DataKey, replaced, AutoSyn);
        if (!WriteLocal(text, new SavedTextFingerprint(FilePath, text)))
            return;
        if (version >= 0)
            versions.SetCloudVersion(DataKey, version, isChangedSince: false);
        else
            versions.EnsureDataVersion(DataKey);
    }
}
