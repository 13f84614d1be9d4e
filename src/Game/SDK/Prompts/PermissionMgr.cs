namespace VexaSDK;

/// <summary>Picks the moment to ask the player for a system permission; a game that has defined none asks nothing.</summary>
[StandIn("permissions")]
public static class PermissionMgr
{
    /// <param name="entries">How often the home screen has been opened.</param>
    /// <param name="gameTime">Seconds since the start.</param>
    public static void TriggerRequestPermission(int entries, float gameTime)
        => CLog.SDKLog($"IDFA:触发申请权限OpenHomeUITimes=[{entries}] GameTimes=[{gameTime}]");

    public static void ClearDefinedPermission() { }
}
