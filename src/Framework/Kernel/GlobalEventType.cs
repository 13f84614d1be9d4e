namespace Ferrox;

/// <summary>The framework's own event names.</summary>
public static class GlobalEventType
{
    public const string VideoButtonStatus = "VideoButtonStatus";
    public const string ApplicationWillResignActive = "FX_ApplicationWillResignActive";
    public const string ShowAdsVideo = "FX_ShowAdsVideo";
    public const string AdsPlayCallBack = "FX_AdsPlayCallBack";
    public const string ShowInterst = "FX_ShowInterst";

    /// <summary>Carries the <see cref="VoiceType"/> and its volume.</summary>
    public const string GlobalVolumeChange = "GlobalVolumeChange";

    /// <summary>Carries whether the game stands still.</summary>
    public const string GamePause = "GamePause";

    /// <summary>Carries whether the game stands still, and the <see cref="PauseSource"/>.</summary>
    public const string NewGamePause = "FX_NewGamePause";

    /// <summary>Carries whether the window has the focus.</summary>
    public const string GameFocus = "FX_GameFocus";

    public const string PreLoadStart = "PreLoadStart";

    /// <summary>Carries the id of the play.</summary>
    public const string AudioPlayStart = "AudioPlayStart";

    /// <summary>Carries the id of the play.</summary>
    public const string AudioPlayEnd = "AudioPlayEnd";

    public const string SceneLoadOver = "SceneLoadOver";
    public const string EnterGame = "EnterGame";

    /// <summary>Carries nothing, as do the next two.</summary>
    public const string ReadyExitGame = "ReadyExitGame";

    public const string MineGameExitLogic = "MineGameExitLogic";
    public const string ExitGame = "ExitGame";
    public const string BackGameCollection = "BackGameCollection";
    public const string AndroidBackKey = "AndroidBackKey";
    public const string AppChangeTestMode = "AppChangeTestMode";

    /// <summary>Carries the window.</summary>
    public const string OpenUI = "OpenUI";

    /// <summary>Carries the window.</summary>
    public const string CloseUI = "CloseUI";

    /// <summary>Carries today and the day on which the game was last seen.</summary>
    public const string GameEnterNewDay = "GameEnterNewDay";

    public const string CutoverLoginSuccess = "FX_CutoverLoginSuccess";

    /// <summary>Carries the button.</summary>
    public const string FX_UIButtonClick = "FX_UIButtonClick";

    public const string FX_CloseBefore = "FX_CloseBefore";

    /// <summary>Carries the window.</summary>
    public const string FX_LoadUIOver = "FX_LoadUIOver";

    /// <summary>Carries the window and whether it is visible.</summary>
    public const string FX_VisibleUI = "FX_VisibleUI";

    public const string GMWindowShow = "FX_GMWindowShow";
    public const string HttpWebRequestError = "FX_HttpWebRequestError";
    public const string HttpServerErrorCode = "FX_HttpServerErrorCode";
    public const string ReceiveServerTime = "FX_ReceiveServerTime";
    public const string ReceiveLogin = "FX_ReceiveLogin";
    public const string ReceiveLoginOut = "FX_ReceiveLoginOut";
    public const string ReceiveGameDataVer = "FX_ReceiveGameDataVer";
    public const string LoginSynDataOver = "FX_LoginSynDataOver";
    public const string ReceiveDataUploaded = "FX_ReceiveDataUploaded";
    public const string ReceiveGetOtherGameData = "FX_ReceiveGetOtherGameData";
    public const string ReceiveUserAttachment = "FX_ReceiveUserAttachment";
    public const string ServerBindOver = "FX_ServerBindOver";
    public const string LoginForcedbind = "FX_LoginForcedbind";
}
