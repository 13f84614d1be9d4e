namespace Proj_pavik;

/// <summary>What happens to a stage that is being played.</summary>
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
