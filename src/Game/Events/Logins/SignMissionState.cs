namespace Proj_pavik;

/// <summary>The state of a mission of the first week, saved as a number. The highest one stands for a reward to take, which comes first in lists.</summary>
public enum SignMissionState
{
    Claimed = -1,
    Unfinished = 0,
    Finished = 1,
}
