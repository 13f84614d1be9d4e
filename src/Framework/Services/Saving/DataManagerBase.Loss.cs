using Ferrox.Net;

namespace Ferrox;

/// <content>What happens when the file with the data is damaged or missing.</content>
public abstract partial class DataManagerBase
{
    /// <summary>Whether the data was found damaged or gone.</summary>
    protected bool IsLost { get; set; }

    private string WholeKey => DataKey + "_whole";

    // Normally a file and its version are written together. After a loss there is a file without a version, until the server has answered.
    private bool BeganAfterLoss => AutoSyn && File.Exists(FilePath) && !GameDataVersionMgr.Instance.HasGameVer(DataKey);

    private bool IsGone => AutoSyn && !File.Exists(FilePath) && !IsHeld && (GameDataVersionMgr.Instance.HasGameVer(DataKey) || FindEarlier().Length > 0);

    /// <summary>The version number inside the data; -1 if there is none, or if the data belongs to another player.</summary>
    protected virtual int VersionIn(string text) => -1;

    /// <summary>Removes the version number from the data.</summary>
    protected virtual string WithoutVersion(string text) => text;

    /// <summary>Saves a backup copy of intact data. If the file is lost, this copy replaces it.</summary>
    protected void KeepWhole(string text) => FileCryptoHelper.SaveLocalDataFile(WholeKey, text, AutoSyn);

    /// <summary>To be called by a subclass that cannot read its text. Keeps the file under another name, and continues as after any loss of data.</summary>
    /// <returns>The text that replaces the damaged one; empty if there is none.</returns>
    protected string SetAside(string damage)
    {
        FileManager.Instance.SetAside(FilePath, damage);
        return BeginAfterLoss();
    }

    // If only the list of versions was lost, the data itself is still current, and its text holds the version.
    private void RestoreVersion()
    {
        if (!BeganAfterLoss)
            return;
        var version = VersionIn(FileCryptoHelper.ReadLocalDataFile(DataKey, AutoSyn));
        if (version >= 0)
            GameDataVersionMgr.Instance.RestoreGameVer(DataKey, version);
    }

    // After a loss the data on this device must not count as newer than the server's; a file without a version marks this.
    private string BeginAfterLoss()
    {
        IsLost = true;
        if (!AutoSyn)
            return "";
        var earlier = FindEarlier();
        if (earlier.Length > 0)
            CLog.ReleaseLog($"GameData: '{DataKey}' is lost, so the game uses an earlier copy of it.");
        FileManager.Instance.SaveTogether(() =>
        {
            FileCryptoHelper.SaveLocalDataFile(DataKey, earlier, isOfUser: true);
            GameDataVersionMgr.Instance.RemoveGameVer(DataKey);
        });
        return earlier;
    }

    private string FindEarlier() => FileCryptoHelper.ReadLocalDataFile(WholeKey, AutoSyn) is { Length: > 0 } whole ? WithoutVersion(whole) : "";
}
