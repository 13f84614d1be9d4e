/*
 * Turns each reminder into a record with texts looked up from their keys and hands it to
 * SDKToolManager, which also does the cancelling. The class keeps no list of what is planned.
 */
namespace Proj_pavik.Notify;

/// <summary>Hands reminders to the platform's native code, which can cancel each of them by its id.</summary>
public sealed class Notify_Android : Notify_SDKBase
{
    private const string AllNotificationsId = "";

    public bool CheckNotify() => SDKToolManager.Instance.GameGetNotificationOpenState();

    public void RequestNotifyPermission() { }

    /// <summary>
    /// A failure is logged and goes no further, because NotifyControl cancels at start and before
    /// it plans anything. An exception from here would end SaveAppNotify before its first reminder
    /// was planned.
    /// </summary>
    public void CancelAllNotify()
    {
        try
        {
            SDKToolManager.Instance.ClearNotify(AllNotificationsId);
        }
        catch (Exception failure)
        {
            CLog.Warning("The game could not cancel the reminders that were planned before: " + failure.Message);
        }
    }

    public void CancelNotify(int notifyId) => SDKToolManager.Instance.ClearNotify($"{notifyId}");

    public void CreateNotify(string notifyId, string titleKey, string contentKey, string? timeStr)
    {
        var texts = FerroxEntry.GetModule<LangModule>();
        SDKToolManager.Instance.CreateNotify(new NotifyData
        {
            notifyId = notifyId,
            title = texts.Get(titleKey),
            content = texts.Get(contentKey),
            startTimeStr = timeStr,
            endTimeStr = "",
        });
        CLog.LogByColor(new Color(0, 1, 0), $"创建安卓推送:{notifyId}--{timeStr}");
    }
}
