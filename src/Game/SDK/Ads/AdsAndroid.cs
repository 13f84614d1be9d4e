/*
 * Passes two advertisement calls to the native class that logs under the Ads tag, for use by
 * AdsManager's Route.
 */
namespace VexaSDK;

/// <summary>The native side's advertisements.</summary>
internal static class AdsAndroid
{
    public static void HideBannerStatic() => AndroidClass.AdsManagerTemplate.Tell("hideBannerStatic");

    public static bool IsShowVideoStatic() => AndroidClass.AdsManagerTemplate.Ask<bool>("isShowVideoStatic");
}
