namespace Ferrox;

/// <summary>The names of the framework's events on the event bus, with the arguments that each event carries. Unused events come last.</summary>
public static class GlobalEventType
{
    /// <summary>The platform reports whether a rewarded video is ready. Argument: the number of a <see cref="VexaSDK.BtnState"/> as text.</summary>
    public const string VideoButtonStatus = "VideoButtonStatus";

    /// <summary>The platform is about to hide the game. No arguments.</summary>
    public const string ApplicationWillResignActive = "FX_ApplicationWillResignActive";

    /// <summary>A rewarded video is about to play. No arguments.</summary>
    public const string ShowAdsVideo = "FX_ShowAdsVideo";

    /// <summary>A rewarded video has ended. Argument: whether it was watched to its end (bool).</summary>
    public const string AdsPlayCallBack = "FX_AdsPlayCallBack";

    /// <summary>An advertisement between two parts of the game may be shown now. No arguments.</summary>
    public const string ShowInterst = "FX_ShowInterst";

    /// <summary>A volume was changed. Arguments: the <see cref="VoiceType"/> and its volume.</summary>
    public const string GlobalVolumeChange = "GlobalVolumeChange";

    /// <summary>The game was paused or continues. Argument: whether it is paused.</summary>
    public const string GamePause = "GamePause";

    /// <summary>The game was paused or continues. Arguments: whether it is paused, and the <see cref="PauseSource"/>.</summary>
    public const string NewGamePause = "FX_NewGamePause";

    /// <summary>The game's window has got or lost the focus. Argument: whether it has the focus.</summary>
    public const string GameFocus = "FX_GameFocus";

    /// <summary>A sound has begun. Argument: its play id.</summary>
    public const string AudioPlayStart = "AudioPlayStart";

    /// <summary>A sound has ended. Argument: its play id.</summary>
    public const string AudioPlayEnd = "AudioPlayEnd";

    /// <summary>The player is about to leave the game, perhaps to restart it. No arguments.</summary>
    public const string ReadyExitGame = "ReadyExitGame";

    /// <summary>The game's procedures end. No arguments.</summary>
    public const string MineGameExitLogic = "MineGameExitLogic";

    /// <summary>The game ends, so all its parts have to release their resources. No arguments.</summary>
    public const string ExitGame = "ExitGame";

    /// <summary>The player has pressed the back key. No arguments.</summary>
    public const string AndroidBackKey = "AndroidBackKey";

    /// <summary>The developers' console was requested. Argument: 1.</summary>
    public const string AppChangeTestMode = "AppChangeTestMode";

    /// <summary>A window is open, and its opening animation has ended. Argument: the window.</summary>
    public const string OpenUI = "OpenUI";

    /// <summary>A window has closed. Argument: the window.</summary>
    public const string CloseUI = "CloseUI";

    /// <summary>A new day has begun. Arguments: the days since the installation, now and at the last check.</summary>
    public const string GameEnterNewDay = "GameEnterNewDay";

    /// <summary>A button was clicked. Argument: the button.</summary>
    public const string FX_UIButtonClick = "FX_UIButtonClick";

    /// <summary>A window for which other code has waited now has its scene object. Argument: the window.</summary>
    public const string FX_LoadUIOver = "FX_LoadUIOver";

    /// <summary>A window was shown or hidden. Arguments: the window, and whether it is visible.</summary>
    public const string FX_VisibleUI = "FX_VisibleUI";

    /// <summary>The developers' console was switched on. No arguments.</summary>
    public const string GMWindowShow = "FX_GMWindowShow";

    /// <summary>A web request has failed. Arguments: the error (text), the address or null, and the number of the protocol (int).</summary>
    public const string HttpWebRequestError = "FX_HttpWebRequestError";

    /// <summary>A service has answered with an error. Arguments: the error code (int), the message, and the number of the protocol (int).</summary>
    public const string HttpServerErrorCode = "FX_HttpServerErrorCode";

    /// <summary>The account service has told its time. Argument: the milliseconds since 1970 (long).</summary>
    public const string ReceiveServerTime = "FX_ReceiveServerTime";

    /// <summary>The account service has logged in an account. Argument: the service's answer.</summary>
    public const string ReceiveLogin = "FX_ReceiveLogin";

    /// <summary>The account service has answered the request to give up the account. Argument: the account's state (int), or -1 for an error.</summary>
    public const string ReceiveLoginOut = "FX_ReceiveLoginOut";

    /// <summary>The data on the device and on the account service is synchronised. No arguments.</summary>
    public const string LoginSynDataOver = "FX_LoginSynDataOver";

    /// <summary>The account service has confirmed that the account's data is complete. No arguments.</summary>
    public const string ReceiveDataUploaded = "FX_ReceiveDataUploaded";

    /// <summary>The data of another player has arrived. Arguments: the player's id and data.</summary>
    public const string ReceiveGetOtherGameData = "FX_ReceiveGetOtherGameData";

    /// <summary>The texts that users have attached to the account have arrived. Argument: their list.</summary>
    public const string ReceiveUserAttachment = "FX_ReceiveUserAttachment";

    /// <summary>The account has taken over the data of another account. Argument: the service's answer (text).</summary>
    public const string ServerBindOver = "FX_ServerBindOver";

    // Nothing sends these events or listens to them.
    public const string PreLoadStart = "PreLoadStart";
    public const string SceneLoadOver = "SceneLoadOver";
    public const string EnterGame = "EnterGame";
    public const string BackGameCollection = "BackGameCollection";
    public const string CutoverLoginSuccess = "FX_CutoverLoginSuccess";
    public const string FX_CloseBefore = "FX_CloseBefore";
    public const string ReceiveGameDataVer = "FX_ReceiveGameDataVer";
    public const string LoginForcedbind = "FX_LoginForcedbind";
}
