namespace Proj_pavik;

/// <summary>What is reported of an activity, such as its start or its reward.</summary>
public enum ReportActivityEvent
{
    ActivtyUnlock = 0,
    ActivitySuccess = 1,
    ActivityStart = 2,
    ActivityReward = 3,
    ActivityComplete = 4,
}
