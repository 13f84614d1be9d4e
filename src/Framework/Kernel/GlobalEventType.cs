namespace Ferrox;

/// <summary>The framework's own events: what each carries, and what it tells. Those that nothing uses come last.</summary>
public static class GlobalEventType
{
    /// <summary>Carries the number of a <see cref="VexaSDK.BtnState"/> (text): how the platform's videos stand.</summary>
    public const string VideoButtonStatus = "VideoButtonStatus";

    /// <summary>Carries nothing. The platform takes the game from the player's sight.</summary>
    public const string ApplicationWillResignActive = "FX_ApplicationWillResignActive";

    /// <summary>Carries nothing. A video is about to play.</summary>
    public const string ShowAdsVideo = "FX_ShowAdsVideo";

    /// <summary>Carries whether a video was watched to its end (bool).</summary>
    public const string AdsPlayCallBack = "FX_AdsPlayCallBack";

    /// <summary>Carries nothing. An advert comes between two pages.</summary>
    public const string ShowInterst = "FX_ShowInterst";

    /// <summary>Carries the <see cref="VoiceType"/> and its volume.</summary>
    public const string GlobalVolumeChange = "GlobalVolumeChange";

    /// <summary>Carries whether the game stands still.</summary>
    public const string GamePause = "GamePause";

    /// <summary>Carries whether the game stands still, and the <see cref="PauseSource"/>.</summary>
    public const string NewGamePause = "FX_NewGamePause";

    /// <summary>Carries whether the window has the focus.</summary>
    public const string GameFocus = "FX_GameFocus";

    /// <summary>Carries the id of the play.</summary>
    public const string AudioPlayStart = "AudioPlayStart";

    /// <summary>Carries the id of the play.</summary>
    public const string AudioPlayEnd = "AudioPlayEnd";

    /// <summary>Carries nothing. The game is about to be left; it may begin anew.</summary>
    public const string ReadyExitGame = "ReadyExitGame";

    /// <summary>Carries nothing. The game's procedures end.</summary>
    public const string MineGameExitLogic = "MineGameExitLogic";

    /// <summary>Carries nothing. Whatever belongs to the game lets go of it.</summary>
    public const string ExitGame = "ExitGame";

    /// <summary>Carries nothing. The player has pressed the key that leads back.</summary>
    public const string AndroidBackKey = "AndroidBackKey";

    /// <summary>Carries 1 for the developers' console.</summary>
    public const string AppChangeTestMode = "AppChangeTestMode";

    /// <summary>Carries the window.</summary>
    public const string OpenUI = "OpenUI";

    /// <summary>Carries the window.</summary>
    public const string CloseUI = "CloseUI";

    /// <summary>Carries today and the day on which the game was last seen.</summary>
    public const string GameEnterNewDay = "GameEnterNewDay";

    /// <summary>Carries the button.</summary>
    public const string FX_UIButtonClick = "FX_UIButtonClick";

    /// <summary>Carries the window.</summary>
    public const string FX_LoadUIOver = "FX_LoadUIOver";

    /// <summary>Carries the window and whether it is visible.</summary>
    public const string FX_VisibleUI = "FX_VisibleUI";

    /// <summary>Carries nothing. The developers' console is there.</summary>
    public const string GMWindowShow = "FX_GMWindowShow";

    /// <summary>Carries what went wrong with a request (text), its address if it has one, and the number of the protocol (int).</summary>
    public const string HttpWebRequestError = "FX_HttpWebRequestError";

    /// <summary>Carries the server's error code (int), its message and the number of the protocol (int).</summary>
    public const string HttpServerErrorCode = "FX_HttpServerErrorCode";

    /// <summary>Carries the milliseconds since 1970 (long).</summary>
    public const string ReceiveServerTime = "FX_ReceiveServerTime";

    /// <summary>Carries what the server says of the account that has logged in.</summary>
    public const string ReceiveLogin = "FX_ReceiveLogin";

    /// <summary>Carries the state of the account that the player gives up (int), -1 for an error.</summary>
    public const string ReceiveLoginOut = "FX_ReceiveLoginOut";

    /// <summary>Carries nothing. Device and account hold the same.</summary>
    public const string LoginSynDataOver = "FX_LoginSynDataOver";

    /// <summary>Carries nothing. The server knows that the account's data are complete.</summary>
    public const string ReceiveDataUploaded = "FX_ReceiveDataUploaded";

    /// <summary>Carries another player's id and his data.</summary>
    public const string ReceiveGetOtherGameData = "FX_ReceiveGetOtherGameData";

    /// <summary>Carries the list of what users have attached to the account.</summary>
    public const string ReceiveUserAttachment = "FX_ReceiveUserAttachment";

    /// <summary>Carries the server's answer (text) to a login that takes over another's data.</summary>
    public const string ServerBindOver = "FX_ServerBindOver";

    // Neither sent nor heard.
    public const string PreLoadStart = "PreLoadStart";
    public const string SceneLoadOver = "SceneLoadOver";
    public const string EnterGame = "EnterGame";
    public const string BackGameCollection = "BackGameCollection";
    public const string CutoverLoginSuccess = "FX_CutoverLoginSuccess";
    public const string FX_CloseBefore = "FX_CloseBefore";
    public const string ReceiveGameDataVer = "FX_ReceiveGameDataVer";
    public const string LoginForcedbind = "FX_LoginForcedbind";
}
