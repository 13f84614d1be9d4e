namespace Proj_pavik;

/// <summary>What happens to an activity.</summary>
public enum ReportActivityEvent
{
    ActivtyUnlock = 0,
    ActivitySuccess = 1,
    ActivityStart = 2,
    ActivityReward = 3,
    ActivityComplete = 4,
}
