namespace VexaSDK;

/// <summary>Offers the player a reward, once, for allowing that he is recognised in other apps.</summary>
public static class IDFAHelper
{
    private const int Undecided = -1;
    private const int Allowed = 1;
    private const int Impossible = 2;

    /// <summary>Whether a button leads there now; an online parameter of each game decides.</summary>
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

    /// <summary>The button was pressed that leads there.</summary>
    public static void ClickIDFAEnterBtn() => Report("Show");

    /// <summary>Asks the platform how the player has decided.</summary>
    public static IDFAEnterState SyncEnterState()
    {
        var answer = AppInfoManager.Instance.GetATTrackStateStatic();
        if (answer == Impossible)
            return IDFAEnterState.NoIDFA;
        var isAllowed = answer == Allowed;
        if (isAllowed)
            Report("Open");
        else if (GlobalData.IDFAIsOpen == 1)
            Report("Close");
        GlobalData.IDFAIsOpen = isAllowed ? 1 : 0;
        if (GlobalData.IDFAReceiveAward != 0)
            return IDFAEnterState.ReceiveAward;
        return isAllowed ? IDFAEnterState.NoReceiveAward : IDFAEnterState.NoOpenIDFA;
    }

    /// <summary>The system asks once; from then on the player has to go to its settings.</summary>
    public static void ClickOpenIDFA()
    {
        if (SyncEnterState() != IDFAEnterState.NoOpenIDFA)
            return;
        Report("Click");
        if (AppInfoManager.Instance.GetATTrackStateStatic() == Undecided)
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
