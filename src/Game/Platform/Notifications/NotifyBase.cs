namespace Proj_pavik.Notify;

/// <summary>A reminder that is being planned.</summary>
public abstract class NotifyBase(AppNotifyConfig config)
{
    public int AppNotifyID => config.id;

    /// <summary>When it is due; none unless <see cref="IsNotify"/> has found a time.</summary>
    public string? notifyTimeStr { get; private set; }

    /// <summary>Finds the time, and tells whether there is one.</summary>
    public bool IsNotify()
    {
        var setTime = Time.LocalNow.Date + new TimeOnly(config.hourLater[0], config.hourLater[1]).ToTimeSpan();
        if (SecondsToWait(setTime, config.waitTime) is { } seconds)
            notifyTimeStr = TimeHelper.ToSDKNotificationData(0, 0, 0, seconds);
        return notifyTimeStr is not null;
    }

    /// <summary>Draws what it says.</summary>
    public NotifyItemSetDataConfig GetConfigData() => ConfigMgr.Instance.dicNotifyItemSetData[RandomHelper.Random(config.notifyItemId)];

    /// <param name="setTime">The row's time of the day, today.</param>
    /// <returns>None when it has no time now.</returns>
    protected abstract int? SecondsToWait(DateTime setTime, int waitTime);

    protected static int SecondsUntil(DateTime time) => TimeHelper.ToTimestamp(time) - TimeHelper.ToTimestamp(Time.LocalNow);
}
