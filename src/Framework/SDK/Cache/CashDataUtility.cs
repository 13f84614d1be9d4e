using System.Text;
using System.Text.Json;

namespace VexaSDK;

/// <summary>Loads and saves the SDK layer's data on this device. The player's own data is saved elsewhere.</summary>
public static class CashDataUtility
{
    private static CashData? gameSdkData;
    private static GlobalCashData? globalSdkData;
    private static bool hasUnsavedChanges;

    public static CashData SDKCashData => gameSdkData ??= new CashData();

    public static GlobalCashData SDKGlobalCashData => globalSdkData ??= new GlobalCashData();

    private static string Folder => GamePath.Instance.UserDataPath;

    private static string GameSdkDataPath => GamePath.GetSafePath(Folder, AppSetting.MineGameName, "CashData.txt");

    private static string GlobalSdkDataPath => Folder.Length > 0 ? Folder + "GlobalCashData.txt" : "";

    /// <summary>Reads the saved data for the game that starts.</summary>
    public static void LoadCashData()
    {
        gameSdkData = Read<CashData>(GameSdkDataPath);
        globalSdkData = Read<GlobalCashData>(GlobalSdkDataPath);
        if (string.IsNullOrEmpty(SDKGlobalCashData.dev_id))
            SDKGlobalCashData.dev_id = Randomness.NewGuid().ToString("N") + TimeHelper.ToTimestampLong(Time.LocalNow);
    }

    /// <summary>Marks the data as changed. <see cref="Save"/> writes it later, so that reporting an event never waits for the disk.</summary>
    public static void SaveCashData() => hasUnsavedChanges = true;

    /// <summary>Writes all changes. This is called together with the other saves of the game.</summary>
    public static void Save()
    {
        if (!hasUnsavedChanges || DataManagerPool.DisableGlobalSave)
            return;
        hasUnsavedChanges = false;
        Write(GameSdkDataPath, SDKCashData);
        Write(GlobalSdkDataPath, SDKGlobalCashData);
    }

    private static T? Read<T>(string path) where T : class
    {
        if (FileManager.Instance.ReadSavedFile(path) is not { } bytes)
            return null;
        try
        {
            return JsonFieldSerializer.Read<T>(bytes);
        }
        catch (JsonException failure)
        {
            FileManager.Instance.Quarantine(path, $"'{path}' is damaged: {failure.Message}");
            return null;
        }
    }

    private static void Write(string path, object record)
    {
        if (path.Length > 0)
            FileManager.Instance.SaveFileSafely(path, Encoding.UTF8.GetBytes(JsonFieldSerializer.Write(record)));
    }
}
