namespace Proj_pavik.Notify;

/// <summary>How reminders reach a platform.</summary>
public interface Notify_SDKBase
{
    /// <summary>Whether the player allows them.</summary>
    bool CheckNotify();

    void RequestNotifyPermission();

    void CancelAllNotify();

    void CancelNotify(int notifyId);

    void CreateNotify(NotifyBase notify)
    {
        var words = notify.GetConfigData();
        CreateNotify($"{notify.AppNotifyID}", words.titleString, words.contentString, notify.notifyTimeStr);
    }

    /// <param name="timeStr">See <see cref="TimeHelper.ToSDKNotificationformat"/>; without one it is up to the platform.</param>
    void CreateNotify(string notifyId, string titleKey, string contentKey, string? timeStr);
}
