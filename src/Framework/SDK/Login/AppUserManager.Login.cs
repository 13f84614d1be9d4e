using System.Text.Json;
using Ferrox.Login;
using Ferrox.Net;

namespace VexaSDK;

/// <content>The player's login. The native side calls the methods that begin with a small letter.</content>
public sealed partial class AppUserManager
{
    private const int LoggedInState = 1;

    // The error codes with which the account service rejects a login that is no longer valid.
    private static readonly int[] InvalidLoginCodes = [HttpErrorCode.TOKEN_NO, HttpErrorCode.TOKEN_INVALID, HttpErrorCode.TOKEN_Replaced];

    private Action<int, string>? LoginCallBack;

    /// <summary>Raised when the player has given up the platform's account.</summary>
    public event Action? SDKLoginOutUserOver;

    /// <summary>The current login, which receives the platform's answers; null before the first one.</summary>
    public ILoginProcedure? LoginProcedure
    {
        get => LoginStatus.Current.Procedure;
        set => LoginStatus.Current.Procedure = value;
    }

    /// <summary>Whether the player's data is synchronised with the account service.</summary>
    public bool IsUseServer => ILoginProcedure.accountType >= AccountType.Tourist && !ILoginProcedure.IsLoginInvalid;

    /// <summary>Lets the player log in as <see cref="LoginComStatic"/> does. The callback gets the platform's next answer: a code, and the user.</summary>
    public void LoginComStatic_Override(int inOrOut, Action<int, string> callback)
    {
        LoginCallBack = callback;
        LoginComStatic(inOrOut);
    }

    /// <summary>Called by the native side with the result of a login with the platform: a code, and the user as text.</summary>
    public void loginCallback(string data)
    {
        CLog.Log("Login:收到登陆回调", new RedactedText(data));
        var answer = Util.DataParse(data);
        var code = answer.GetNumber("code");
        var user = answer.GetText("userInfo");
        if (LoginProcedure is { } procedure)
            procedure.loginCallback(code, user);
        else
            CLog.Warning("登录流程为null");
        var callback = LoginCallBack;
        LoginCallBack = null;
        callback?.Invoke(code, user);
    }

    /// <summary>Called by the native side with the result of a login with the platform's account server.</summary>
    public void serverLoginResultCallBack(string data)
    {
        CLog.Log("Login:收到3.0登陆回调", new RedactedText(data));
        var type = Util.DataParse(data).GetNumber("type");
        LoginProcedure?.loginCallback3p0(type, type == LoggedInState ? ParseUser(ServerLoginGetUserInfoStatic()) : null);
    }

    /// <summary>Called by the native side when the player has logged out of the platform's account. Deletes all saved data and ends the program.</summary>
    public void serverLoginStateExitCallBack()
    {
        CLog.FrameworkLog("收到登出回调：serverLoginStateExitCallBack");
        FileCryptoHelper.ClearLocalData();
        SDKToolManager.Instance.AppQuit();
    }

    /// <summary>Called by the native side when the player has given up the platform's account. Deletes all saved data, but the game continues.</summary>
    public void serverLoginUserOverCallBack()
    {
        CLog.FrameworkLog("收到注销回调：serverLoginUserOverCallBack");
        SDKLoginOutUserOver?.Invoke();
        LoginProcedure?.SdkLinginOutCallBack();
        FileCryptoHelper.ClearLocalData();
    }

    /// <summary>Listens to the event bus of the new game, and forgets how the last one rewarded ratings.</summary>
    internal void OnGameStarting()
    {
        driveEvaluate = null;
        MsgDispatcher.RemoveEventListener(GlobalEventType.HttpServerErrorCode, OnErrorCode);
        MsgDispatcher.AddEventListener(GlobalEventType.HttpServerErrorCode, OnErrorCode);
    }

    private static LoginUserData ParseUser(string? text)
    {
        CLog.Log("Login:解析SDK用户信息");
        var info = ParseLoginInfo(text);
        var user = new LoginUserData { userId = info.userId, deviceId = info.userInfo?.deviceId };
        if (info.accountInfo is [{ } account, ..])
            user.type = GetUserType(account);
        else
            CLog.Error("Login:登录异常，SDK返回的accountInfo账号信息为空");
        if (user.type == LoginUserData.Tourist)
        {
            CLog.Log("Login:当前账号是游客，设备ID作为userid");
            user.userId = user.deviceId;
        }

        CLog.Log($"Login:登录用户信息 type[{user.type}]  userId[", new RedactedText(user.userId), "]  deviceId[", new RedactedText(user.deviceId), "]");
        return user;
    }

    private static SDKLoginInfo ParseLoginInfo(string? text)
    {
        try
        {
            return JsonFieldSerializer.Read<SDKLoginInfo>(text) ?? new SDKLoginInfo();
        }
        catch (JsonException)
        {
            return new SDKLoginInfo();
        }
    }

    private static string? GetUserType(SDKLoginInfo.AccountInfo account) => (account.type * 10 + account.subType) switch
    {
        21 => "2",
        22 => "1",
        23 => "7",
        26 => "5",
        27 => "8",
        28 => "11",
        50 => LoginUserData.Tourist,
        _ => null,
    };

    private void OnErrorCode(object?[]? args)
    {
        if (args is not [int code, _, ..] || !InvalidLoginCodes.Contains(code))
            return;
        ILoginProcedure.IsLoginInvalid = true;
        LoginProcedure?.LoginInvalid();
        LoginProcedure?.LoginInvalid(code);
    }
}
