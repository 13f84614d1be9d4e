namespace VexaSDK;

/// <summary>
/// Decides which variant of the game a player gets: usually that of the installed package.
/// After an update, it can be the variant that takes over the players of the old package.
/// </summary>
public sealed class ABTestRunTime : Component
{
    private const int NoTestChannel = (int)ChannelID.None;

    private static ABTestRunTime? instance;

    [TemplateField] private ABMappingData mappingData = null!;

    /// <summary>The only component of this class; null in a game without variants.</summary>
    public static ABTestRunTime? I => instance.IsAlive() ? instance : null;

    /// <summary>The chosen variant; null until it has been decided. It does not change before the next start.</summary>
    public int? channelID { get; private set; }

    /// <returns>The number of the variant's <see cref="ChannelID"/>.</returns>
    public int SetAB() => channelID ??= DecideChannel();

    protected override void OnCreated()
    {
        if (instance.IsAlive())
        {
            SceneObject.DestroyNow();
            return;
        }

        instance = this;
        Runtime.Current.Scenes.KeepAlive(SceneObject);
    }

    private int DecideChannel()
    {
        var lines = mappingData.mappingItemDatas;
        var channel = AppInfoManager.Instance.GetAppChannelId();
        if (lines.Count == 0 || AppInfoManager.Instance.IsInstallVersion())
            return UseChannelIfCurrent(channel);
        if (lines.Find(static line => line.from == ChannelID.None) is { } forAll)
            return ApplyVariant(forAll.to, NoTestChannel);

        var own = lines.FindAll(line => (int)line.from == channel);
        if (own.Count > 1)
            CLog.Error($"The A/B test has {own.Count} lines that begin at channel {channel}; the game uses the first one.");
        if (TryMarkFirstDecision())
            return own is [var line, ..] ? ApplyVariant(line.to, (int)line.to) : UseChannelIfCurrent(channel);
        if (own.Count > 0)
            return UseChannelIfCurrent(channel);
        CLog.Error($"AB测试编辑器没连渠道号为：{channel}的线，返回渠道号ID{(int)lines[0].to},渠道号设置为-1");
        return ApplyVariant(lines[0].to, NoTestChannel);
    }

    private static int ApplyVariant(ChannelID variant, int appChannel)
    {
        AppInfoManager.Instance.SetAppChannelId(appChannel);
        return (int)variant;
    }

    private static bool TryMarkFirstDecision()
    {
        var version = AppInfoManager.Instance.GetVersionName() ?? "";
        var isFirst = UserDataPrefs.GetInt(version) == 0;
        UserDataPrefs.SetInt(version, 1);
        return isFirst;
    }

    private int UseChannelIfCurrent(int channel)
    {
        var current = mappingData.currentABelements;
        CLog.Log("当前AB版本信息" + current.Count);
        if (current.Contains((ChannelID)channel))
            return channel;
        if (channel != NoTestChannel)
            CLog.Error(current.Count > 0
                ? $"AB测试编辑器当前版本中不包含渠道号{channel}，默认为不做AB测试，返回渠道号-1,渠道号设置为-1"
                : "AB测试编辑器没添加当前版本各个包的信息，默认为不做AB测试，返回渠道号-1,渠道号设置为-1");
        return ApplyVariant(ChannelID.None, NoTestChannel);
    }
}
