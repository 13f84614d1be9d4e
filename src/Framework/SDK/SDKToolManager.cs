using System.Globalization;
using CommonGameModule.Debugger;

namespace VexaSDK;

/// <summary>Various services of the platform, such as notifications, gift codes and downloads.</summary>
public sealed partial class SDKToolManager : SDKFacade<SDKToolManager>
{
    private const float FpsReportIntervalSeconds = 120;

    private readonly FpsCounter fpsCounter = new(1);
    private float nextFpsReportTime;
    private bool isHostInIntranet;

    /// <summary>Whether this is a build for developers. The game without its SDK counts as one as well.</summary>
    public bool IsDebugVer { get; private set; }

    /// <summary>Whether the domains come from a table for tests.</summary>
    public bool IsActiveD { get; private set; }

    /// <summary>Whether the developers' console may open. For players, only the makers' own network or an online parameter allows this.</summary>
    public bool IsCanShowGM()
    {
        if (IsDebugVer)
            return true;
        var isAllowed = IsIntranet();
        if (AppInfoManager.Instance.GetOnlineConfigParams("gm_tool_param") is { Length: > 0 } parameter)
        {
            _ = int.TryParse(parameter, CultureInfo.InvariantCulture, out var value);
            CLog.ReleaseLog("GM在线参数值为" + value);
            isAllowed = value == 1;
            if (isAllowed)
                ShowToast("警告！，GM在线参数为1");
        }

        if (isAllowed)
            OpenGMModules();
        return isAllowed;
    }

    /// <summary>Called by the native side with whether a mini-game runs in the makers' own network. An empty answer means no.</summary>
    public void checkTestModeCallback(string data)
    {
        CLog.Log("获取内网情况：" + data);
        isHostInIntranet = Util.DataParse(data).GetNumber("code") == 1;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        IsDebugVer = AppSetting.IsIgnoreSDK || IsDebugVersion();
    }

    protected override void OnStarted()
    {
        // Only logged, without a toast, because every build that developers start themselves is a test build.
        if (!AppSetting.IsVersionPackage && IsDebugVer)
            CLog.SDKLog("请注意，这个包是测试包！！！！");
        nextFpsReportTime = Time.UnscaledSeconds + FpsReportIntervalSeconds;
        InitConfig();
        StartRoutine(LoadGameInfo());
    }

    protected override void OnFrame()
    {
        fpsCounter.Update(Time.UnscaledDelta);
        if (Time.UnscaledSeconds <= nextFpsReportTime)
            return;
        nextFpsReportTime = Time.UnscaledSeconds + FpsReportIntervalSeconds;
        fpsCounter.LogReport("gameInfo");
    }

    private void InitConfig()
    {
        IsActiveD |= AppInfoManager.Instance.GetOnlineConfigParams("NetDType") is not (null or "" or "1");
        if (!IsActiveD)
            return;
        if (!IsDebugVer)
        {
            ShowToast("错误!，非法的域名获取模式");
            ReportManager.Instance.ReportGetDType();
        }

        CLog.SDKLog("准备加载域名配置");
        FerroxBehaviour.GetInstance().LoadDomainConfig();
    }

    private bool IsIntranet() => AppSetting.IsXYXEnvironment ? isHostInIntranet : IsSupportLogStatic();

    private void OpenGMModules()
    {
        CLog.SetIsShowLog(true);
        if (!GlobalData.IsReleaseVersion)
            return;
        ShowToast("警告：正式包开启GM模块");
        ReportManager.Instance.ReportGMLogOpen();
    }
}
