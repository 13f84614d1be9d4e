namespace Proj_pavik;

/// <summary>The kinds of log lines that <see cref="Utils_Log.Log(LogEnum, string)"/> distinguishes.</summary>
public enum LogEnum
{
    Log = 0,
    Warning = 1,
    Error = 2,
    Purchase = 3,
    Explore = 4,
    RaceShip = 5,
    BattleEnemy = 6,
    BattleFlow = 7,
}
