namespace VexaSDK;

/// <summary>Offers the player a reward, once, for the permission to be tracked across apps.</summary>
public static class IDFAHelper
{
    private const int UndecidedStatus = -1;
    private const int AllowedStatus = 1;
    private const int UnavailableStatus = 2;

    /// <summary>Whether to show the button that leads to the offer. An online parameter of each game decides this.</summary>
    public static bool RefreshIDFAEnterState()
    {
        var state = SyncEnterState();
        if (AppInfoManager.Instance.GetOnlineConfigParams("IDFA_Game_" + AppSetting.MineGameName) != "1")
        {
            CLog.SDKLog("IDFA:在线参数配置错误");
            return false;
        }

        if (!SDKExtension.IsOpen(SDKOpenFunction.DesignMode))
        {
            CLog.SDKLog("IDFA:审核状态，不开启入口");
            return false;
        }

        CLog.SDKLog("IDFA:iDFAState=" + state);
        return state is IDFAEnterState.NoOpenIDFA or IDFAEnterState.NoReceiveAward;
    }

    /// <summary>Called when the button that leads to the offer was pressed.</summary>
    public static void ClickIDFAEnterBtn() => Report("Show");

    /// <summary>Asks the platform for the player's decision.</summary>
    public static IDFAEnterState SyncEnterState()
    {
        var answer = AppInfoManager.Instance.GetATTrackStateStatic();
        if (answer == UnavailableStatus)
            return IDFAEnterState.NoIDFA;
        var isAllowed = answer == AllowedStatus;
        if (isAllowed)
            Report("Open");
        else if (GlobalData.IDFAIsOpen == 1)
            Report("Close");
        GlobalData.IDFAIsOpen = isAllowed ? 1 : 0;
        if (GlobalData.IDFAReceiveAward != 0)
            return IDFAEnterState.ReceiveAward;
        return isAllowed ? IDFAEnterState.NoReceiveAward : IDFAEnterState.NoOpenIDFA;
    }

    /// <summary>Called when the player wants to permit tracking. The system only asks once. After that, this opens the system's settings.</summary>
    public static void ClickOpenIDFA()
    {
        if (SyncEnterState() != IDFAEnterState.NoOpenIDFA)
            return;
        Report("Click");
        if (AppInfoManager.Instance.GetATTrackStateStatic() == UndecidedStatus)
            AppInfoManager.Instance.ShowAllowedUserATTrackStatic();
        else
            AppInfoManager.Instance.ShowPreferences();
    }

    public static void ReceiveAward()
    {
        GlobalData.IDFAReceiveAward = 1;
        UserDataPrefs.OnSave();
    }

    private static void Report(string what) => ReportManager.Instance.OnEventOnlyOnce("IDFAreward", $"{what}_{AppSetting.MineGameName}");
}
