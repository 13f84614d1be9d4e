namespace Proj_pavik.Notify;

/// <summary>A reminder some hours after the player has left. In builds for developers, the hours are seconds, so that it can be tested.</summary>
public sealed class OfflineNotify(AppNotifyConfig config) : NotifyBase(config)
{
    protected override int? GetDelaySeconds(DateTime setTime, int waitTime)
        => GlobalData.IsReleaseVersion ? SecondsUntil(setTime.AddHours(waitTime)) : waitTime;
}
