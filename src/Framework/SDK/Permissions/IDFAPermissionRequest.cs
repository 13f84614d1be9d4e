/*
 * Decides when tracking permission is due and passes the request to the platform through
 * AppInfoManager. The constructor settles whether asking is needed at all and with which
 * thresholds; CheckCondition then tests these on each trigger.
 */
namespace VexaSDK;

/// <summary>Asks for the permission to track the player across apps.</summary>
public sealed class IDFAPermissionRequest : PermissionRequest
{
    private const int UndecidedStatus = -1;

    public IDFAPermissionRequest()
    {
        if (!SDKExtension.IsOpen(SDKOpenFunction.DesignMode))
        {
            isNeedRequestPermission = true;
            return;
        }

        // With DesignMode open, a missing or malformed parameter leaves the request switched off;
        // otherwise the inherited thresholds of 2 visits and 60 seconds apply.
        if (AppInfoManager.Instance.GetOnlineConfigParams("IDFA_touchtime") is not { Length: > 0 } parameter || !ParsingParams(parameter))
            return;
        isNeedRequestPermission = true;
        GlobalData.IDFATouchtime = parameter;
    }

    public override int Priority => 20;

    public override bool CheckCondition(int entries, float gameTime)
    {
        if (!base.CheckCondition(entries, gameTime))
            return false;
        // With DesignMode closed, the platform's state is not consulted, so the thresholds alone
        // decide.
        var state = SDKExtension.IsOpen(SDKOpenFunction.DesignMode) ? AppInfoManager.Instance.GetATTrackStateStatic() : UndecidedStatus;
        CLog.SDKLog("IDFA:当前IDFA的状态" + state);
        return state == UndecidedStatus;
    }

    public override void RequestPermission()
    {
        CLog.SDKLog("IDFA:申请IDFA权限");
        AppInfoManager.Instance.ShowAllowedUserATTrackStatic();
    }
}
