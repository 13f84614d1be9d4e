namespace Proj_pavik.Notify;

/// <summary>Hands reminders to an SDK that can't distinguish one reminder from another: cancelling one cancels all.</summary>
public sealed class Notify_iOS : Notify_SDKBase
{
    public bool CheckNotify() => SDKToolManager.Instance.IsAllowedUserNotificationStatic() != 0;

    public void RequestNotifyPermission() => SDKToolManager.Instance.ShowAllowedUserNotificationStatic();

    public void CancelAllNotify() => SDKToolManager.Instance.CancelUserNotificationInfoStatic();

    public void CancelNotify(int notifyId) => CancelAllNotify();

    public void CreateNotify(string notifyId, string titleKey, string contentKey, string? timeStr)
    {
        var texts = FerroxEntry.GetModule<LangModule>();
        SDKToolManager.Instance.CreateUserNotificationInfoStatic_Override(texts.Get(titleKey), texts.Get(contentKey), timeStr ?? "", 0);
    }
}
