namespace Proj_pavik;

/// <summary>The battle modes, by the numbers that rows and saved data know. Each has its record in <see cref="BattleModes"/>.</summary>
public enum BattleMode
{
    /// <summary>The missions of the campaign.</summary>
    LevelMode = 11,

    BossChallenge = 12,

    /// <summary>The levels of the endless lane.</summary>
    Interminable = 13,

    TestMode = 14,

    /// <summary>Trying a ship or a wingman.</summary>
    TrialMode = 15,

    /// <summary>Met on a voyage.</summary>
    EventBattle = 16,

    InfinityMode = 17,

    /// <summary>A ranked match.</summary>
    Pvp = 18,

    /// <summary>The ladder.</summary>
    NewInfinity = 19,

    /// <summary>A match for survival.</summary>
    SurPvp = 20,

    RS_Gold = 21,
    RS_Equip = 22,
    RS_Maze = 23,

    /// <summary>A thousand enemies at once, in a world far larger than the screen.</summary>
    Horde = 141,
}
