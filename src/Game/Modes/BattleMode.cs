namespace Proj_pavik;

/// <summary>The battle modes. Table rows and saved data contain their numbers, and <see cref="BattleModes"/> has their rules.</summary>
public enum BattleMode
{
    /// <summary>The missions of the campaign.</summary>
    LevelMode = 11,

    BossChallenge = 12,

    /// <summary>The endless levels.</summary>
    Interminable = 13,

    TestMode = 14,

    /// <summary>Battles in which the player tries a ship or a wingman.</summary>
    TrialMode = 15,

    /// <summary>Battles in the events of voyages.</summary>
    EventBattle = 16,

    InfinityMode = 17,

    /// <summary>A ranked match.</summary>
    Pvp = 18,

    /// <summary>The levels of the ladder.</summary>
    NewInfinity = 19,

    /// <summary>A survival match.</summary>
    SurPvp = 20,

    RS_Gold = 21,
    RS_Equip = 22,
    RS_Maze = 23,

    /// <summary>A thousand enemies at once, in a world far larger than the screen.</summary>
    Horde = 141,
}
