using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Shows a banner with an advertisement below windows that have room for it, if the platform wants banners.</summary>
public sealed class BannerADControl : RichControlBase<BannerADControl>
{
    private const string OnlineParameterName = "BannerPoint";
    private const int BannerPosition = 1;
    private const int RequiredMissionId = 1001;

    // The names of the open windows that have room for the banner.
    private readonly List<string> windows = [];
    private HashSet<string> windowNamesWithRoom = [];
    private bool isEnabled;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    private static bool IsAdFree => UserIdentityManager.GetData(IdentityValueKind.NoAD) > 0;

    public override void DefaultListener()
        => DebugCostomControl.AddFunction("显示banner在线参数", static _ => Log.Error($"{AppInfoManager.Instance.GetOnlineConfigParams(OnlineParameterName)}"));

    public override void InitAfterLogin()
    {
        windowNamesWithRoom = [.. BannerInfoDictionary.GetParamList().Select(static row => row.UIName)];
        if (int.TryParse(AppInfoManager.Instance.GetOnlineConfigParams(OnlineParameterName), out var wanted))
            isEnabled = wanted == 1;
        if (isEnabled)
            UIModule.Show<BannerADUI>();
    }

    /// <summary>To be called when a window opens. If it has no room for the banner, the banner is hidden.</summary>
    /// <param name="windowName">The full name of the window's class.</param>
    public void ChechCanShow(string windowName)
    {
        if (!isEnabled || windows.Contains(windowName) || PlayDataManager.Instance.GetMissionFinishState(RequiredMissionId) < MissionFinishState.Pass)
            return;
        var hasRoom = windowNamesWithRoom.Contains(windowName);
        if (hasRoom)
            windows.Add(windowName);
        ShowOrHide(hasRoom);
    }

    /// <summary>To be called when a window closes. The banner stays if another open window has room for it.</summary>
    /// <inheritdoc cref="ChechCanShow"/>
    public void ChechClose(string windowName)
    {
        if (windows.Remove(windowName))
            ShowOrHide(windows.Count > 0);
    }

    /// <summary>Shows the banner while a window is open, if the window has room for it.</summary>
    public void TryShowDuringWindow(BaseUI window)
    {
        var name = window.GetType().FullName!;
        ChechCanShow(name);
        window.CallOnDestroy(() => ChechClose(name));
    }

    // There is no banner during a guide, because it would distract the player.
    private static void ShowOrHide(bool isWanted)
    {
        if (IsAdFree)
            return;
        var isShown = isWanted && GuideControl.I.GetCurrentGuide() < 1;
        if (isShown)
            AdsManager.Instance.ShowBanner(BannerPosition, filterHighMemorySDK: true);
        else
            AdsManager.Instance.HideBanner();
        UIModule.GetUI<BannerADUI>()?.ShowOrHide(isShown);
    }
}
