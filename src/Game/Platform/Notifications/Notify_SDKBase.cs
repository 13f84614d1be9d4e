namespace Proj_pavik.Notify;

/// <summary>Hands reminders to the platform, which shows them to the player.</summary>
public interface Notify_SDKBase
{
    /// <summary>Returns whether the player allows reminders.</summary>
    bool CheckNotify();

    void RequestNotifyPermission();

    void CancelAllNotify();

    void CancelNotify(int notifyId);

    void CreateNotify(NotifyBase notify)
    {
        var words = notify.GetConfigData();
        CreateNotify($"{notify.AppNotifyID}", words.titleString, words.contentString, notify.notifyTimeStr);
    }

    /// <param name="timeStr">The time, see <see cref="TimeHelper.ToSDKNotificationformat"/>; if it is null, the platform decides.</param>
    void CreateNotify(string notifyId, string titleKey, string contentKey, string? timeStr);
}
