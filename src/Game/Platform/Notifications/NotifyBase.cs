namespace Proj_pavik.Notify;

/// <summary>The base of reminders that the device shows while the game is closed. This class finds out when a reminder is due.</summary>
public abstract class NotifyBase(AppNotifyConfig config)
{
    public int AppNotifyID => config.id;

    /// <summary>When the reminder is due; null unless <see cref="IsNotify"/> has found a time.</summary>
    public string? notifyTimeStr { get; private set; }

    /// <summary>Finds out when the reminder is due. Returns false if it gets no time; then the platform decides when to show it.</summary>
    public bool IsNotify()
    {
        var setTime = Time.LocalNow.Date + new TimeOnly(config.hourLater[0], config.hourLater[1]).ToTimeSpan();
        if (GetDelaySeconds(setTime, config.waitTime) is { } seconds)
            notifyTimeStr = TimeHelper.ToSDKNotificationData(0, 0, 0, seconds);
        return notifyTimeStr is not null;
    }

    /// <summary>Chooses one of the reminder's texts at random.</summary>
    public NotifyItemSetDataConfig GetConfigData() => ConfigMgr.Instance.dicNotifyItemSetData[RandomHelper.Random(config.notifyItemId)];

    /// <param name="setTime">The time of the day that the table gives for the reminder, on the present day.</param>
    /// <returns>The seconds until the reminder is due; null if it gets no time.</returns>
    protected abstract int? GetDelaySeconds(DateTime setTime, int waitTime);

    protected static int SecondsUntil(DateTime time) => TimeHelper.ToTimestamp(time) - TimeHelper.ToTimestamp(Time.LocalNow);
}
