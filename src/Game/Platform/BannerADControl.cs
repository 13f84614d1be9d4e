using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Shows a banner advert below the windows that have room for one, where the platform wants banners at all.</summary>
public sealed class BannerADControl : RichControlBase<BannerADControl>
{
    private const string Wanted = "BannerPoint";
    private const int Below = 1;
    private const int FirstMission = 1001;

    // Those that are open.
    private readonly List<string> windows = [];
    private HashSet<string> roomy = [];
    private bool isEnabled;

    private static UIModule Module => FerroxEntry.GetModule<UIModule>();

    private static bool SeesNoAds => UserIdentityManager.GetData(IdentityValueKind.NoAD) > 0;

    public override void DefaultListener() => DebugCostomControl.AddFunction("显示banner在线参数", static _ => Log.Error($"{AppInfoManager.Instance.GetOnlineConfigParams(Wanted)}"));

    public override void InitAfterLogin()
    {
        roomy = [.. BannerInfoDictionary.GetParamList().Select(static row => row.UIName)];
        if (int.TryParse(AppInfoManager.Instance.GetOnlineConfigParams(Wanted), out var wanted))
            isEnabled = wanted == 1;
        if (isEnabled)
            Module.Show<BannerADUI>();
    }

    /// <summary>A window opens: one that has no room takes the banner away.</summary>
    /// <param name="windowName">The full name of the window's class.</param>
    public void ChechCanShow(string windowName)
    {
        if (!isEnabled || windows.Contains(windowName) || PlayDataManager.Instance.GetMissionFinishState(FirstMission) < MissionFinishState.Pass)
            return;
        var hasRoom = roomy.Contains(windowName);
        if (hasRoom)
            windows.Add(windowName);
        ShowOrHide(hasRoom);
    }

    /// <summary>A window closes: the banner stays while another one has room for it.</summary>
    /// <inheritdoc cref="ChechCanShow"/>
    public void ChechClose(string windowName)
    {
        if (windows.Remove(windowName))
            ShowOrHide(windows.Count > 0);
    }

    /// <summary>Shows the banner of that window until it is gone.</summary>
    public void Accompany(BaseUI window)
    {
        var name = window.GetType().FullName!;
        ChechCanShow(name);
        window.AtEnd(() => ChechClose(name));
    }

    // Nobody who learns something is to be distracted.
    private static void ShowOrHide(bool isWanted)
    {
        if (SeesNoAds)
            return;
        var isShown = isWanted && GuideControl.I.GetCurrentGuide() < 1;
        if (isShown)
            AdsManager.Instance.ShowBanner(Below, filterHighMemorySDK: true);
        else
            AdsManager.Instance.HideBanner();
        Module.GetUI<BannerADUI>()?.ShowOrHide(isShown);
    }
}
