namespace VexaSDK;

/// <summary>Chooses the right moment to ask the player for a system permission. If a game has not defined any permissions, the player is not asked.</summary>
public static class PermissionMgr
{
    private static OrderedDictionary<PermissionType, PermissionRequest> DefinedRequests => PerGame<Requests>.Instance.Defined;

    /// <summary>Whether the player has permitted tracking across apps.</summary>
    public static bool IDFAPermission => AppInfoManager.Instance.GetATTrackStateStatic() == 1;

    public static bool UserNotificationPermission => SDKToolManager.Instance.IsAllowedUserNotificationStatic() == 1;

    public static void DefineRequestPermission(PermissionType type)
    {
        if (DefinedRequests.ContainsKey(type))
            CLog.SDKLog($"权限申请错误---重复的权限申请=[{type}]");
        else
            DefinedRequests.Add(type, type == PermissionType.IDFA ? new IDFAPermissionRequest() : new PushPermissionRequest());
    }

    /// <summary>Asks for a permission if it is time for that, but only for one at a time.</summary>
    /// <param name="entries">How often the home screen has been opened.</param>
    /// <param name="gameTime">Seconds since the start.</param>
    public static void TriggerRequestPermission(int entries, float gameTime)
    {
        CLog.SDKLog($"IDFA:触发申请权限OpenHomeUITimes=[{entries}] GameTimes=[{gameTime}]");
        DefinedRequests.Values.Where(request => request.CheckCondition(entries, gameTime)).MaxBy(static request => request.Priority)?.RequestPermission();
    }

    /// <summary>Requests a permission that the player wants to give without having been asked for it.</summary>
    public static void ActivelyRequestPermission(PermissionType type)
    {
        if (DefinedRequests.TryGetValue(type, out var request))
            request.ActivelyRequestPermission();
        else
            CLog.SDKLog($"没有定义[{type}]权限");
    }

    private sealed class Requests
    {
        public readonly OrderedDictionary<PermissionType, PermissionRequest> Defined = [];
    }
}
