namespace Proj_pavik;

/// <summary>How far a mission of the first week is; saved as a number. What can be taken is the highest, and stands first in lists.</summary>
public enum SignMissionState
{
    Claimed = -1,
    Open = 0,
    Finished = 1,
}
