namespace VexaSDK;

/// <content>Notifications that the platform shows while the game is not running.</content>
public sealed partial class SDKToolManager
{
    public void CreateNotify(NotifyData notifyData) => GameShowDelayNotify(JsonFieldSerializer.Write(notifyData, keepNulls: true));

    /// <param name="notifyId">The id of the reminder to remove; empty for all reminders.</param>
    public void ClearNotify(string notifyId) => GameClearLocalNotify(notifyId);

    public NotifyParams GetNotifyParams()
    {
        var data = Util.DataParse(GetGlobeIntent());
        return new NotifyParams(
            data.GetText(nameof(NotifyParams.CM_TYPE)), data.GetText(nameof(NotifyParams.CM_ACTION)), data.GetText(nameof(NotifyParams.CM_DATAFIELD)));
    }

    /// <summary>Asks the player to allow notifications, unless they are allowed already.</summary>
    public void CheckAllowedUserNotification()
    {
        var answer = IsAllowedUserNotificationStatic();
        CLog.SDKLog("检查APP是否拥有消息权限结果=" + answer);
        if (answer != 0)
            return;
        CLog.SDKLog("请求开启通知权限");
        ShowAllowedUserNotificationStatic();
    }

    /// <summary>Schedules a notification, if the player allows notifications.</summary>
    public void CreateUserNotificationInfoStatic_Override(string title, string content, string dateStr, int type)
    {
        if (IsAllowedUserNotificationStatic() != 0)
            CreateUserNotificationInfoStatic(title, content, dateStr, type);
    }

    /// <summary>Puts a number on the app's icon, if the player allows notifications.</summary>
    public void CreateBadgeNumberNotificationInfoStatic_Override(string dateStr)
    {
        if (IsAllowedUserNotificationStatic() != 0)
            CreateBadgeNumberNotificationInfoStatic(dateStr);
    }
}
