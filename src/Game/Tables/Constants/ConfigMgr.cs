/*
 * Initialize fills the two dictionaries and the constants through ConfigRead, then hands WaitRead
 * to L_ConfigManager.BeforeLoad as a callback. WaitRead invokes OnLoadFinish. A handler must be
 * set before that, because one set later isn't called.
 */
using System.Text.Json;

namespace Proj_pavik;

/// <summary>Reads the game's constants and the tables of reminders. They are needed before the login.</summary>
public sealed class ConfigMgr : Singleton<ConfigMgr>
{
    public ConstSettingConfig constSettingConfig { get; private set; } = new();

    public Dictionary<object, AppNotifyConfig> dicAppNotify { get; } = [];

    public Dictionary<object, NotifyItemSetDataConfig> dicNotifyItemSetData { get; } = [];

    public bool IsInitialize { get; private set; }

    /// <summary>A callback for the moment when all tables that are needed before the login are loaded.</summary>
    public Action? OnLoadFinish { get; set; }

    public void SetConfigABRes(ResourcesInfo? config) => ConfigRead.configRes = config;

    public void Initialize()
    {
        ConfigRead.IsUserEngineJson = true;
        if (IsInitialize)
            return;
        ReadSafely<AppNotifyConfig>(() => ConfigRead.readConfigByEngineJson(dicAppNotify));
        ReadSafely<NotifyItemSetDataConfig>(() => ConfigRead.readConfigByEngineJson(dicNotifyItemSetData));
        // A null result or a JsonException keeps the present object, so readers never get null.
        ReadSafely<ConstSettingConfig>(() => constSettingConfig = ConfigRead.readConfigVByEngineJson<ConstSettingConfig>() ?? constSettingConfig);
        L_ConfigManager.BeforeLoad(WaitRead);
        // Also reached when a read failed with a JsonException, so that read isn't tried again.
        IsInitialize = true;
    }

    /// <summary>
    /// Only a JsonException is caught; any other leaves Initialize before IsInitialize is set.
    /// </summary>
    private static void ReadSafely<T>(Action read)
    {
        try
        {
            read();
        }
        catch (JsonException failure)
        {
            Log.Error($"The configuration '{typeof(T).Name}' cannot be read, the game goes on without it: {failure.Message}");
        }
    }

    private void WaitRead()
    {
        Log.Info("WaitRead");
        OnLoadFinish?.Invoke();
        Log.Info("WaitFinish");
    }
}
