/*
 * Fixes the texts under which UserDataPrefs files its values; changing one orphans the value
 * already saved, and lookups then return their default.
 */
namespace Ferrox;

/// <summary>The framework's keys in <see cref="UserDataPrefs"/>.</summary>
public static class UserDataKey
{
    public const string MusicGameVolume = "MusicGameVolume";
    public const string SoundGameVolume = "SoundGameVolume";
    public const string Vibration = "FX_Vibration";
    public const string MineGameMainGame = "FX_MineGameMainGame";
    public const string FirstStart = "FX_FirstStart";
    /// <summary>
    /// Without a prefix, a game's own key "Day" would share this entry.
    /// </summary>
    public const string Day = "Day";
    public const string CommonGold = "FX_CommonGold";
    public const string IsShowEvaluate = "FX_IsShowEvaluate";
    public const string LastShowEvaluateUIDay = "FX_LastShowEvaluateUIDay";
    public const string ShowEvaluateUICount = "FX_ShowEvaluateUICount";
    public const string ClickUserProtocol = "FX_ClickUserProtocol";
    public const string IDFA_Touchtime = "FX_IDFATouchtime";
    public const string Notice_Touchtime = "FX_NoticeTouchtime";
    public const string NoticeCount = "FX_NoticeCount";
    public const string IDFAIsOpen = "FX_IDFAIsOpen";
    public const string IDFAReceiveAward = "FX_ReceiveAward";
    /// <summary>
    /// Must be empty or a positive whole number: "0" or "abc" makes UserDataPrefs quarantine the
    /// whole file at the next read, then refill only this key from the last login, if that has a
    /// valid id.
    /// </summary>
    public const string LoginUserID = "FX_LoginUserID";
    public const string LoginTouristID = "FX_LoginTouristID";
    public const string NetReportUserRatio = "FX_NetReport_UserRatio";
}
