namespace VexaSDK;

/// <summary>The functions of the game that the platform can switch on and off.</summary>
public enum SDKOpenFunction
{
    InstallVersion = 1,
    FirstStartVer = 2,
    IsWifi = 3,
    ShowMoreGameStatic = 4,

    /// <summary>On while the platform offers rewarded videos.</summary>
    AdsVideo = 5,

    /// <summary>On, except while a store reviews the app.</summary>
    DesignMode = 6,

    ShowShare = 7,
    ShowLogin = 8,
    ShowFeedback = 9,

    /// <summary>On if the law of the player's country requires consent to data processing.</summary>
    GDPRUser = 10,

    /// <summary>On if a button leads to the privacy policy.</summary>
    ShowPolicy = 11,

    ShowUserProtocol = 12,
    ShowRealName = 13,
    ShowContactInfo = 14,

    /// <summary>On while a rewarded video can be shown.</summary>
    VideoIsReady = 15,

    ShowEvaluate = 16,
    ShowGameBanHao = 17,
    ShowOppoGameCenter = 18,
    DrawVideo = 21,
    PrivacyRecall = 22,
}
