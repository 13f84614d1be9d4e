/*
 * Holds one NativeClass for each native class name; while VexaSDKManager.useCommonGameActHelper is
 * set, their calls go to one common class instead of the names given here.
 */
namespace VexaSDK;

/// <summary>The native classes that the game calls.</summary>
internal static class AndroidClass
{
    public static readonly NativeClass GameActHelper = new("com.mirabo.game.GameActHelper");
    public static readonly NativeClass BaseActivityHelper = new("com.mirabo.common.BaseActivityHelper");
    public static readonly NativeClass UserAppHelper = new("com.mirabo.common.UserAppHelper");
    public static readonly NativeClass AdsManagerTemplate = new("com.mirabo.ad.AdsManagerTemplate", LogTAG.Ads);
}
