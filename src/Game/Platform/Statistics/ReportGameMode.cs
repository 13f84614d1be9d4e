namespace Proj_pavik;

/// <summary>The battle modes as the statistics know them. All other code uses <see cref="BattleMode"/>, whose record names the mode for reports.</summary>
public enum ReportGameMode
{
    LevelMode = 11,
    BossChallenge = 12,
    Interminable = 13,
    TestMode = 14,
    TrialMode = 15,
    EventBattle = 16,
    InfinityMode = 17,
    Pvp = 18,
    SurPvp = 20,
    RS_Gold = 21,
    RS_Equip = 22,
    RS_Maze = 23,
    NewInfinity = 24,
}
