using System.Reflection;
using System.Runtime.InteropServices;

namespace CommonGameModule.Debugger;

/// <summary>Shows facts about the program and its build.</summary>
public sealed class EnvironmentInformationWindow() : InformationWindow(new InformationSection("Environment Information", Rows))
{
    private static readonly InformationRow[] Rows =
    [
        new("Product Name", static () => Assembly.GetEntryAssembly()?.GetName().Name),
        .. InformationRow.CreateConstantRows("", "Company Name"),
        InformationRow.CreateCachedRow("Game Identifier", static () => AppInfoManager.Instance.GetPackageName()),
        new("正式包：", static () => GlobalData.IsReleaseVersion),
        new("资源是否加密：", static () => GameConst.BundleSeed.Length > 0 ? "是" : "否"),
        new("发布渠道：", static () => AppSetting.EPlatformType),
        InformationRow.CreateCachedRow("Application Version", static () => AppInfoManager.Instance.GetVersionName()),
        new("Engine Version", static () => typeof(Runtime).Assembly.GetName().Version),
        new("Platform", static () => RuntimeInformation.RuntimeIdentifier),
        new("System Language", static () => Runtime.Current.Device.Language),
        .. InformationRow.CreateConstantRows("", "Cloud Project Id"),
        new("Build Guid", static () => typeof(Runtime).Assembly.ManifestModule.ModuleVersionId),
        new("Target Frame Rate", static () => Screen.TargetFrameRate),
        new("Internet Reachability", static () => Runtime.Current.Device.Reachability),
        .. InformationRow.CreateConstantRows("", "Background Loading Priority"),
        .. InformationRow.CreateConstantRows(true, "Is Playing", "Splash Screen Is Finished", "Run In Background"),
        .. InformationRow.CreateConstantRows("", "Install Name", "Install Mode", "Sandbox Type"),
        new("Is Mobile Platform", static () => Runtime.Current.Device.Platform != PlatformKind.Desktop),
        .. InformationRow.CreateConstantRows(false, "Is Console Platform", "Is Editor"),
        new("Is Focused", static () => Runtime.Current.Device.Window.HasFocus),
        .. InformationRow.CreateConstantRows(false, "Is Batch Mode"),
    ];
}
