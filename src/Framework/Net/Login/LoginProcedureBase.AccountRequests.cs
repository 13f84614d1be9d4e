using Ferrox.Login;
using Ferrox.Net;

namespace CommonGameModule.Login;

/// <content>Other requests to the account service, such as giving up the account.</content>
public abstract partial class LoginProcedureBase
{
    private const int AccountDeletedState = 2;

    private LoginOutUI? logoutWindow;

    private (string Name, MsgDispatcher.EventHandler Listener)[] EventListeners =>
    [
        (GlobalEventType.ReceiveLoginOut, OnAccountDeletionAnswer),
        (GlobalEventType.HttpWebRequestError, OnRequestFailed),
        (GlobalEventType.ReceiveGetOtherGameData, OnOtherPlayerData),
        (GlobalEventType.ReceiveUserAttachment, OnUserAttachments),
    ];

    /// <summary>Called with the data of another player. If it cannot be read, uid is -1 and data is null.</summary>
    public virtual void OnGetOtherGameData(long uid, Dictionary<string, string>? data) { }

    public virtual void OnReceiveUserAttachment(List<ResponseGetAttachement.UserAttachmentInfo> attachments) { }

    /// <summary>Opens the window in which players give up their account.</summary>
    /// <param name="resources">The resources that contain the window; if this is null, the resources of this build are used.</param>
    public void LogOut(ResourceCollection? resources)
    {
        if (!logoutWindow.IsAlive())
            logoutWindow = CreateAccountDeletionWindow(resources ?? PackedAssets.Load<ResourceCollection>(nameof(ResourceCollection)));
        if (logoutWindow is null)
            return;
        logoutWindow.SceneObject.SetActive(true);
        logoutWindow.Show(RequestAccountDeletion);
    }

    public void GetOtherPlayerData(long uid, string[] keys) => HttpManager.Instance.LoginTransmitter?.GetOtherPlayerData(uid, keys);

    /// <summary>Sends an additional text about the player to the account service.</summary>
    public void UploadUserExt(string userExt)
    {
        if (IsSucssLogin && !IsLogining)
            HttpManager.Instance.UploadUserExtNet(userExt);
        else
            CLog.Log(LogTAG.Login, "请先登录完");
    }

    private static LoginOutUI? CreateAccountDeletionWindow(ResourceCollection? resources)
    {
        SceneObject? template = null;
        if (resources is { domainGroup: not DomainGroup.None })
            template = AppSetting.IsPortrait ? resources.LoginoutUIV : resources.LoginoutUIH;
        if (template is not null)
            CLog.Log(LogTAG.Login, $"注销登录采取域名[{resources!.domainGroup}]的资源[{template}]");
        var name = AppSetting.IsPortrait ? "LogoutUIV" : "LogoutUIH";
        template ??= PackedAssets.Load<SceneObject>(name);
        if (template is null)
        {
            CLog.Error($"The window '{name}' is missing, so the player cannot delete the account.");
            return null;
        }

        var window = template.Clone();
        return window.GetComponent<LoginOutUI>() ?? window.AddComponent<LoginOutUI>();
    }

    private void RequestAccountDeletion()
    {
        // Without a login the service would never answer, so the window gets its answer here.
        if (accountType == AccountType.None)
        {
            logoutWindow?.LoginOutComplete(false);
            return;
        }

        HttpManager.Instance.LoginTransmitter?.RequestLoginOut(0, SdkUser?.userId);
        AppUserManager.Instance.DoAccountLoginOffStatic();
    }

    private void OnAccountDeletionAnswer(object?[]? args)
    {
        if (args is not [int state, ..])
        {
            CLog.Error("Login:ReceiveLoginOut参数错误");
            return;
        }

        if (state == AccountDeletedState)
        {
            GlobalData.LoginUserID = "";
            useInfo = new LoginUseInfo();
            LastUseInfo = null;
            LastUid = -1;
            HttpManager.Instance.SetLoginToken(null);
            Util.DeleteLoginInfo();
            UserDataPrefs.OnSave();
            FileCryptoHelper.ClearLocalData();
        }

        logoutWindow?.LoginOutComplete(state == AccountDeletedState);
    }

    private void OnRequestFailed(object?[]? args)
    {
        if (args is [_, _, (int)HttpProtocolType.LoginOut, ..])
            logoutWindow?.LoginOutComplete(false);
    }

    private void OnOtherPlayerData(object?[]? args)
    {
        if (args is [long uid, Dictionary<string, string> data, ..])
        {
            OnGetOtherGameData(uid, data);
        }
        else if (args is [_, _, ..])
        {
            CLog.Error("ReceiveGetOtherGameData:The event should have a player's uid and data, "
                + $"but has {args[0]?.GetType().Name} and {args[1]?.GetType().Name}.");
            OnGetOtherGameData(-1, null);
        }
        else
        {
            CLog.Error("Login:ReceiveGetOtherGameData参数错误");
        }
    }

    private void OnUserAttachments(object?[]? args)
    {
        if (args is [List<ResponseGetAttachement.UserAttachmentInfo> attachments, ..])
            OnReceiveUserAttachment(attachments);
        else
            CLog.Error("Login:ReceiveUserAttachment参数错误");
    }
}
