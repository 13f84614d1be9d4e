namespace Proj_pavik;

/// <summary>The three difficulties of the campaign, also called tracks.</summary>
public enum MissionMode
{
    Normal = 0,
    Hard = 1,
    Nightmare = 2,
}
