namespace Proj_pavik.Notify;

/// <summary>Reminds after some time away: in hours, or in seconds for whoever tries it out in a build for developers.</summary>
public sealed class OfflineNotify(AppNotifyConfig config) : NotifyBase(config)
{
    protected override int? SecondsToWait(DateTime setTime, int waitTime)
        => GlobalData.IsReleaseVersion ? SecondsUntil(setTime.AddHours(waitTime)) : waitTime;
}
