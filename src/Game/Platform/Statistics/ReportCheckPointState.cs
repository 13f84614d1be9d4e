namespace Proj_pavik;

/// <summary>What is reported of a stage that the player plays, such as its start or its end.</summary>
public enum ReportCheckPointState
{
    GameStart = 0,
    GameIng = 1,
    GameForeground = 2,
    GameBackground = 3,
    GamePause = 4,
    GameContinue = 5,
    GameRevive = 6,
    GameFail = 7,
    GameComplete = 8,
}
