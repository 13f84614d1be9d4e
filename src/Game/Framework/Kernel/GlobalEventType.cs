/*
 * Holds the keys under which MsgDispatcher stores and finds its handlers. Sender and listener meet
 * only if the strings are equal, case included, so two constants with one value would share their
 * listeners. The arguments of an event are not declared here; they are agreed between sender and
 * handler.
 */
namespace Ferrox;

/// <summary>The framework's own event names.</summary>
public static class GlobalEventType
{
    /// <summary>
    /// A constant's name does not tell its value: some values carry the prefix FX_ and others do
    /// not. Use the constant rather than typing the string, since a mistyped name raises no error
    /// and simply reaches nobody.
    /// </summary>
    public const string VideoButtonStatus = "VideoButtonStatus";
    public const string ApplicationWillResignActive = "FX_ApplicationWillResignActive";
    public const string ShowAdsVideo = "FX_ShowAdsVideo";
    public const string AdsPlayCallBack = "FX_AdsPlayCallBack";
    public const string ShowInterst = "FX_ShowInterst";
    public const string GlobalVolumeChange = "GlobalVolumeChange";
    /// <summary>
    /// GameStartEntry sends it with one bool, true when the focus is lost, and only while the
    /// player is inside the game and no video is being watched.
    /// </summary>
    public const string GamePause = "GamePause";
    /// <summary>
    /// A separate key from GamePause: listeners of one do not hear the other.
    /// </summary>
    public const string NewGamePause = "FX_NewGamePause";
    public const string GameFocus = "FX_GameFocus";
    public const string PreLoadStart = "PreLoadStart";
    public const string AudioPlayStart = "AudioPlayStart";
    public const string AudioPlayEnd = "AudioPlayEnd";
    public const string SceneLoadOver = "SceneLoadOver";
    /// <summary>
    /// Not the same as the property GameStartEntry.EnterGame, which decides whether focus changes
    /// count.
    /// </summary>
    public const string EnterGame = "EnterGame";
    public const string ReadyExitGame = "ReadyExitGame";
    public const string MineGameExitLogic = "MineGameExitLogic";
    /// <summary>
    /// GameStartEntry answers it by destroying its objects, saving and clearing the bus, so
    /// listeners needed afterwards must be added again.
    /// </summary>
    public const string ExitGame = "ExitGame";
    public const string BackGameCollection = "BackGameCollection";
    public const string AndroidBackKey = "AndroidBackKey";
    public const string AppChangeTestMode = "AppChangeTestMode";
    public const string OpenUI = "OpenUI";
    public const string CloseUI = "CloseUI";
    public const string GameEnterNewDay = "GameEnterNewDay";
    public const string CutoverLoginSuccess = "FX_CutoverLoginSuccess";
    public const string FX_UIButtonClick = "FX_UIButtonClick";
    public const string FX_CloseBefore = "FX_CloseBefore";
    public const string FX_LoadUIOver = "FX_LoadUIOver";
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
