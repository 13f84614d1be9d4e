namespace VexaSDK;

/// <summary>Asks whether the player wants notifications. The system asks once; from then on the player has to go to the system's settings.</summary>
public sealed class PushPermissionRequest : PermissionRequest
{
    public PushPermissionRequest()
    {
        isNeedRequestPermission = SDKExtension.IsOpen(SDKOpenFunction.DesignMode)
            && SDKToolManager.Instance.IsAllowedUserNotificationStatic() == 0
            && GlobalData.NoticeCount == 0;
        if (isNeedRequestPermission)
            ApplyTimeParameter(AppInfoManager.Instance.GetOnlineConfigParams("Notice_touchtime"));
    }

    public override int Priority => 10;

    public override void RequestPermission()
    {
        GlobalData.NoticeCount = 1;
        SDKToolManager.Instance.ShowAllowedUserNotificationStatic();
    }

    public override void ActivelyRequestPermission()
    {
        if (!SDKExtension.IsOpen(SDKOpenFunction.DesignMode))
        {
            CLog.SDKLog("审核开，不进行推送权限申请！！！！");
        }
        else if (GlobalData.NoticeCount != 0)
        {
            AppInfoManager.Instance.JumpToAppSetting();
        }
        else
        {
            CLog.SDKLog("系统申请还没有弹出，调用系统申请");
            RequestPermission();
        }
    }

    // If the online parameter cannot be read, its last readable value is used.
    private void ApplyTimeParameter(string? parameter)
    {
        if (string.IsNullOrEmpty(parameter))
        {
            AllowImmediateRequest();
        }
        else if (ParsingParams(parameter))
        {
            GlobalData.NoticeTouchtime = parameter;
        }
        else if (GlobalData.NoticeTouchtime is not { Length: > 0 } known || !ParsingParams(known))
        {
            GlobalData.NoticeTouchtime = "";
            AllowImmediateRequest();
        }
    }
}
