using Ferrox.Net;

namespace Ferrox;

/// <content>What is left when the file is found damaged or gone.</content>
public abstract partial class DataManagerBase
{
    /// <summary>Whether the data was found damaged or gone.</summary>
    protected bool IsLost { get; set; }

    private string WholeKey => DataKey + "_whole";

    // A file and its version are written together; after a loss there is only the file, until the server has answered.
    private bool BeganAfterLoss => AutoSyn && File.Exists(FilePath) && !GameDataVersionMgr.Instance.HasGameVer(DataKey);

    private bool IsGone => AutoSyn && !File.Exists(FilePath) && !IsHeld && (GameDataVersionMgr.Instance.HasGameVer(DataKey) || FindEarlier().Length > 0);

    /// <summary>Which version the data itself says it is; -1 if it does not, or is another player's.</summary>
    protected virtual int VersionIn(string text) => -1;

    /// <summary>The same data, which no longer says that it is a version.</summary>
    protected virtual string WithoutVersion(string text) => text;

    /// <summary>Keeps what was read and found to be whole beside the data, whose place it takes if that is lost.</summary>
    protected void KeepWhole(string text) => FileCryptoHelper.SaveLocalDataFile(WholeKey, text, AutoSyn);

    /// <summary>For a text that means nothing to its owner: keeps the file under another name, and begins as after any loss.</summary>
    /// <returns>What takes its place; empty for nothing.</returns>
    protected string SetAside(string damage)
    {
        FileManager.Instance.SetAside(FilePath, damage);
        return BeginAfterLoss();
    }

    // If only the list of versions is lost, what is here is as new as ever.
    private void RestoreVersion()
    {
        if (BeganAfterLoss && VersionIn(FileCryptoHelper.ReadLocalDataFile(DataKey, AutoSyn)) is >= 0 and var version)
            GameDataVersionMgr.Instance.RestoreGameVer(DataKey, version);
    }

    // However it came to it, having little or nothing must not count as newer than what the server has. A file without a version remembers that.
    private string BeginAfterLoss()
    {
        IsLost = true;
        if (!AutoSyn)
            return "";
        var earlier = FindEarlier();
        if (earlier.Length > 0)
            CLog.ReleaseLog($"GameData: The last '{DataKey}' that was read whole takes the place of the one that is lost.");
        FileManager.Instance.SaveTogether(() =>
        {
            FileCryptoHelper.SaveLocalDataFile(DataKey, earlier, isOfUser: true);
            GameDataVersionMgr.Instance.RemoveGameVer(DataKey);
        });
        return earlier;
    }

    private string FindEarlier() => FileCryptoHelper.ReadLocalDataFile(WholeKey, AutoSyn) is { Length: > 0 } whole ? WithoutVersion(whole) : "";
}
