namespace VexaSDK;

/// <summary>What the platform can switch on and off in the game.</summary>
public enum SDKOpenFunction
{
    InstallVersion = 1,
    FirstStartVer = 2,
    IsWifi = 3,
    ShowMoreGameStatic = 4,

    /// <summary>Rewarded videos are on offer.</summary>
    AdsVideo = 5,

    /// <summary>Closed while a store reviews the app.</summary>
    DesignMode = 6,

    ShowShare = 7,
    ShowLogin = 8,
    ShowFeedback = 9,

    /// <summary>The law asks for the player's consent where he lives.</summary>
    GDPRUser = 10,

    /// <summary>A button leads to the privacy policy.</summary>
    ShowPolicy = 11,

    ShowUserProtocol = 12,
    ShowRealName = 13,
    ShowContactInfo = 14,

    /// <summary>A rewarded video can be shown now.</summary>
    VideoIsReady = 15,

    ShowEvaluate = 16,
    ShowGameBanHao = 17,
    ShowOppoGameCenter = 18,
    DrawVideo = 21,
    PrivacyRecall = 22,
}
