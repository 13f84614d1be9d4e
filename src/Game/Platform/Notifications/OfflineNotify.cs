namespace Proj_pavik.Notify;

/// <summary>A reminder some hours after the set time of the day on which the player left. In builds for developers, it comes after as many seconds.</summary>
public sealed class OfflineNotify(AppNotifyConfig config) : NotifyBase(config)
{
    protected override int? GetDelaySeconds(DateTime setTime, int waitTime)
        => GlobalData.IsReleaseVersion ? SecondsUntil(setTime.AddHours(waitTime)) : waitTime;
}
