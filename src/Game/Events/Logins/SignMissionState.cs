namespace Proj_pavik;

/// <summary>The state of a mission of the first week; saved as a number. Missions whose reward can be taken have the highest number, so they come first in lists.</summary>
public enum SignMissionState
{
    Claimed = -1,
    Open = 0,
    Finished = 1,
}
