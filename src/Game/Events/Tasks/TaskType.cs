namespace Proj_pavik;

/// <summary>The pages of the window with the player's tasks.</summary>
public enum TaskType
{
    None = 0,
    Achievement = 1,
    DailyTask = 2,
    MedalMission = 3,
    GameHistory = 4,
}
