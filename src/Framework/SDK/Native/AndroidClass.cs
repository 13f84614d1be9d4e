/*
 * Wraps the full name of each native class, package included, in one NativeClass that callers
 * share. The text, not the field's name, is what identifies the class, so it has to match the
 * native side letter by letter, including upper and lower case.
 */
namespace VexaSDK;

/// <summary>The names of the native classes that the game calls.</summary>
internal static class AndroidClass
{
    public static readonly NativeClass GameActHelper = new("com.mirabo.game.GameActHelper");
    public static readonly NativeClass BaseActivityHelper = new("com.mirabo.common.BaseActivityHelper");
    public static readonly NativeClass UserAppHelper = new("com.mirabo.common.UserAppHelper");
    public static readonly NativeClass AdsManagerTemplate = new("com.mirabo.ad.AdsManagerTemplate");
    public static readonly NativeClass Cocos2dxAdsViewHelper = new("com.mirabo.game.feed.Cocos2dxAdsViewHelper");
    public static readonly NativeClass FeedAdsGameHelper = new("com.mirabo.game.feed.FeedAdsGameHelper");
    public static readonly NativeClass AdsManager = new("com.mirabo.ad.AdsManager");
    public static readonly NativeClass ShareHelper = new("com.mirabo.game.helper.ShareHelper");
}
