namespace Proj_pavik;

/// <summary>An activity that is held.</summary>
[StandIn("events")]
public sealed class ActivityInfo
{
    /// <summary>Whether a reward is waiting.</summary>
    public bool CheckHasReward() => false;
}
