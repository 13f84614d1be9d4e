namespace Proj_pavik.Notify;

/// <summary>Plans the reminders that the device shows while the player is away. Each save plans them anew, so that they count from then on.</summary>
public sealed class NotifyControl : ControlBase<NotifyControl>, IControl
{
    private readonly Dictionary<int, NotifyBase> appNotifys = [];
    private readonly Notify_SDKBase Notify_SDK = new Notify_Android();

    public bool ActiveUpdate { get; set; }

    /// <summary>Cancels the reminders that an earlier run of the game has planned.</summary>
    public void OnInit()
    {
        ActiveUpdate = true;
        Notify_SDK.CancelAllNotify();
    }

    public void Updata(float elapsed, float realElapsed) { }

    public void OnDispose() => ActiveUpdate = false;

    public void SaveAppNotify()
    {
        if (!ActiveUpdate)
            return;
        ClearAll();
        foreach (var row in ConfigMgr.Instance.dicAppNotify.Values)
            TrySchedule($"{row.id}", () => Schedule(row));
    }

    public void ClearAll()
    {
        Notify_SDK.CancelAllNotify();
        appNotifys.Clear();
    }

    /// <summary>Cancels all reminders and plans this one.</summary>
    /// <param name="timeStr">The time, see <see cref="TimeHelper.ToSDKNotificationformat"/>.</param>
    public void RegNotify(string notifyId, string titleKey, string contentKey, string timeStr)
    {
        if (!ActiveUpdate)
            return;
        ClearAll();
        TrySchedule(notifyId, () => Notify_SDK.CreateNotify(notifyId, titleKey, contentKey, timeStr));
    }

    private static void TrySchedule(string notifyId, Action plan)
    {
        try
        {
            plan();
        }
        catch (Exception failure)
        {
            CLog.Warning($"The reminder {notifyId} cannot be planned and is left out: {failure.Message}");
        }
    }

    private void Schedule(AppNotifyConfig row)
    {
        NotifyBase? notify = row.classType switch
        {
            1 => new TodayNotify(row),
            2 => new OfflineNotify(row),
            _ => null,
        };
        if (notify is null)
            return;
        if (notify.IsNotify())
            AddNotifyByPriority(row, notify);
        Notify_SDK.CreateNotify(notify);
    }

    private void AddNotifyByPriority(AppNotifyConfig row, NotifyBase notify)
    {
        if (appNotifys.TryAdd(row.priority, notify))
            CLog.LogByColor(new Color(0, 1, 0), $"进行推送: {row.classType} 时间:{notify.notifyTimeStr}");
    }
}
