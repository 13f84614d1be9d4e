namespace Proj_pavik;

/// <summary>The three tracks of the campaign.</summary>
public enum MissionMode
{
    Normal = 0,
    Hard = 1,
    Nightmare = 2,
}
