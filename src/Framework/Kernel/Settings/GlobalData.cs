namespace Ferrox;

/// <summary>Flags and settings for the whole program. Some of them are saved in <see cref="UserDataPrefs"/>.</summary>
public static class GlobalData
{
    private static bool hidesVideo;
    private static bool skipsVideo;

    /// <summary>The name of the game that the load scene has to start; "-1" for none.</summary>
    public static string MineAppName { get; set; } = "-1";

    /// <summary>The languages of the running game. Its default language is <see cref="appDefaultLangType"/>.</summary>
    public static LocalELangLibrary localELangLibrary { get; set; } = LocalELangLibrary.ZH_CN;

    public static ELangType appDefaultLangType { get; set; }

    /// <summary>The name of another game that should be started. The engine that it needs is <see cref="EngineType"/>.</summary>
    public static string GameName { get; set; } = "";

    public static int EngineType { get; set; }

    /// <summary>Whether a rewarded video is playing. Meanwhile, losing the focus does not pause the game.</summary>
    public static bool IsLookVideo { get; set; }

    public static bool UseGameCollectionNetVersion { get; set; }

    /// <summary>A switch for testers, meant to hide rewarded videos. Nothing reads it yet. In a release build it is always false.</summary>
    public static bool HideVideo
    {
        get => hidesVideo && !IsReleaseVersion;
        set => hidesVideo = value;
    }

    /// <summary>Whether testers get the rewards of videos without watching them; always false in a release build.</summary>
    public static bool JumpVideo
    {
        get => skipsVideo && !IsReleaseVersion;
        set => skipsVideo = value;
    }

    public static float MusicGameVolume
    {
        get => UserDataPrefs.GetFloat(UserDataKey.MusicGameVolume, 1);
        set => UserDataPrefs.SetFloat(UserDataKey.MusicGameVolume, value);
    }

    public static float SoundGameVolume
    {
        get => UserDataPrefs.GetFloat(UserDataKey.SoundGameVolume, 1);
        set => UserDataPrefs.SetFloat(UserDataKey.SoundGameVolume, value);
    }

    public static int Vibration
    {
        get => UserDataPrefs.GetInt(UserDataKey.Vibration);
        set => UserDataPrefs.SetInt(UserDataKey.Vibration, value);
    }

    public static string MineGameMainGame
    {
        get => UserDataPrefs.GetString(UserDataKey.MineGameMainGame);
        set => UserDataPrefs.SetString(UserDataKey.MineGameMainGame, value);
    }

    public static int IsFirstStart
    {
        get => UserDataPrefs.GetInt(UserDataKey.FirstStart);
        set => UserDataPrefs.SetInt(UserDataKey.FirstStart, value);
    }

    /// <summary>The number of days since the installation at the last call of <see cref="CheckNewDay"/>.</summary>
    public static int Day
    {
        get => UserDataPrefs.GetInt(UserDataKey.Day);
        set => UserDataPrefs.SetInt(UserDataKey.Day, value);
    }

    public static int CommonGold
    {
        get => UserDataPrefs.GetInt(UserDataKey.CommonGold);
        set => UserDataPrefs.SetInt(UserDataKey.CommonGold, value);
    }

    public static int IsShowEvaluate => UserDataPrefs.GetInt(UserDataKey.IsShowEvaluate);

    public static int LastShowEvaluateUIDay
    {
        get => UserDataPrefs.GetInt(UserDataKey.LastShowEvaluateUIDay, -1);
        set => UserDataPrefs.SetInt(UserDataKey.LastShowEvaluateUIDay, value);
    }

    public static int ShowEvaluateUICount
    {
        get => UserDataPrefs.GetInt(UserDataKey.ShowEvaluateUICount);
        set => UserDataPrefs.SetInt(UserDataKey.ShowEvaluateUICount, value);
    }

    public static int ClickUserProtocol
    {
        get => UserDataPrefs.GetInt(UserDataKey.ClickUserProtocol);
        set => UserDataPrefs.SetInt(UserDataKey.ClickUserProtocol, value);
    }

    public static string IDFATouchtime
    {
        get => UserDataPrefs.GetString(UserDataKey.IDFA_Touchtime);
        set => UserDataPrefs.SetString(UserDataKey.IDFA_Touchtime, value);
    }

    public static int IDFAIsOpen
    {
        get => UserDataPrefs.GetInt(UserDataKey.IDFAIsOpen);
        set => UserDataPrefs.SetInt(UserDataKey.IDFAIsOpen, value);
    }

    public static int IDFAReceiveAward
    {
        get => UserDataPrefs.GetInt(UserDataKey.IDFAReceiveAward);
        set => UserDataPrefs.SetInt(UserDataKey.IDFAReceiveAward, value);
    }

    public static string NoticeTouchtime
    {
        get => UserDataPrefs.GetString(UserDataKey.Notice_Touchtime);
        set => UserDataPrefs.SetString(UserDataKey.Notice_Touchtime, value);
    }

    public static int NoticeCount
    {
        get => UserDataPrefs.GetInt(UserDataKey.NoticeCount);
        set => UserDataPrefs.SetInt(UserDataKey.NoticeCount, value);
    }

    public static string LoginUserID
    {
        get => UserDataPrefs.GetString(UserDataKey.LoginUserID);
        set
        {
            ReportManager.Instance.ReportLoginUserIDChange(LoginUserID, value);
            UserDataPrefs.SetString(UserDataKey.LoginUserID, value);
        }
    }

    /// <summary>The id with which the player last logged in as a tourist. It was the device's id at that time, which may have changed since.</summary>
    public static string LoginTouristID
    {
        get => UserDataPrefs.GetString(UserDataKey.LoginTouristID);
        set => UserDataPrefs.SetString(UserDataKey.LoginTouristID, value);
    }

    /// <summary>
    /// 1 if the progress on this device was already given to an account, so that no further account can take it over; otherwise 0.
    /// Saved files have this number under the key of <see cref="LoginUserID"/>, so the key cannot be changed.
    /// </summary>
    public static int IsSynLocalData
    {
        get => UserDataPrefs.GetInt(UserDataKey.LoginUserID);
        set => UserDataPrefs.SetInt(UserDataKey.LoginUserID, value);
    }

    /// <summary>A random number from 1 to 100, which decides whether this player's game reports its network requests; -1 before it was chosen.</summary>
    public static int NetReportUserRatio
    {
        get => UserDataPrefs.GetInt(UserDataKey.NetReportUserRatio, -1);
        set => UserDataPrefs.SetInt(UserDataKey.NetReportUserRatio, value);
    }

    public static bool IsReleaseVersion => AppSetting.IsVersionPackage || !SDKToolManager.Instance.IsDebugVer;

    /// <summary>The number of days since the first start.</summary>
    public static int InstallDay => SDKToolManager.Instance.GetDaysByFirstLaunch();

    /// <summary>Whether rewarded videos are on offer.</summary>
    public static bool ActiveVideoBtn => SDKExtension.IsOpen(SDKOpenFunction.AdsVideo);

    public static bool IsGamePause => FerroxEntry.IsPauseGame;

    public static void SetIsShowEvaluate(int value) => UserDataPrefs.SetInt(UserDataKey.IsShowEvaluate, value);

    /// <summary>Sends the event GameEnterNewDay if a new day has begun since the last call.</summary>
    public static void CheckNewDay()
    {
        var before = Day;
        var today = InstallDay;
        if (before == today)
            return;
        Day = today;
        MsgDispatcher.SendMessage(GlobalEventType.GameEnterNewDay, today, before);
    }

    public static void PauseGame(bool pause) => FerroxEntry.PauseGame(pause, setTimeScale: true);
}
