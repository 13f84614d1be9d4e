using System.Text.Json;

namespace Ferrox.Net;

/// <summary>Counts how often each block of data was saved here, to tell at a login which side has the newer one.</summary>
public sealed class GameDataVersionMgr
{
    private const string FileKey = "GameDataVer";

    private static GameDataVersionMgr? instance;

    private GameDataVersionMgr() { }

    public static GameDataVersionMgr Instance => instance ??= new GameDataVersionMgr();

    public void AddGameVer(string? dataKey)
    {
        if (string.IsNullOrEmpty(dataKey))
        {
            CLog.Error("GameData:AddGameVer时，DataKey为空");
            return;
        }

        var versions = Read();
        var version = versions.Find(version => version.dataKey == dataKey);
        if (version is null)
            versions.Add(version = new DataVersionRecord { dataKey = dataKey });
        version.versionNumber++;
        Write(versions);
    }

    /// <summary>Whether the data was ever saved here, and not only since it was lost.</summary>
    public bool HasGameVer(string dataKey) => Read().Exists(version => version.dataKey == dataKey && version.versionNumber >= 0);

    /// <summary>The server has answered, so that later saves count.</summary>
    public void ConfirmGameVer(string dataKey)
    {
        if (!HasGameVer(dataKey))
            AddGameVer(dataKey);
    }

    /// <summary>The data was lost here, so that the next login takes the server's copy.</summary>
    public void RemoveGameVer(string dataKey)
    {
        var versions = Read();
        if (versions.RemoveAll(version => version.dataKey == dataKey) > 0)
            Write(versions);
    }

    /// <summary>What the account service has reaches <see cref="DataManagerPool.OnReceiveServerData"/>; while none is connected, nothing comes.</summary>
    [StandIn("network")]
    public void RequestPlayerData(IReadOnlyList<string> dataKeys) => CLog.NetLog("没有连接账号服务，不请求数据：", string.Join(", ", dataKeys));

    // The file changes with the player, so nothing of it is kept in memory.
    private static List<DataVersionRecord> Read()
    {
        var text = FileCryptoHelper.ReadLocalDataFile(FileKey, isOfUser: true);
        try
        {
            return text.Length == 0 ? [] : FieldJson.Read<List<DataVersionRecord>>(text) ?? [];
        }
        catch (JsonException failure)
        {
            FileManager.Instance.SetAside(FileCryptoHelper.PathOf(FileKey, isOfUser: true), $"GameData: The versions are damaged: {failure.Message}.");
            return [];
        }
    }

    private static void Write(List<DataVersionRecord> versions)
        => FileCryptoHelper.SaveLocalDataFile(FileKey, FieldJson.Write(versions), isOfUser: true);
}
