namespace Proj_pavik;

/// <summary>The events of a ship in battle. Buffs can wait for them.</summary>
public enum EventEnum : byte
{
    None = 0,
    EnterMission = 2,
    Attack = 3,
    Crited = 4,
    Kill = 5,
    Hurt = 6,
    Dodge = 7,
    BeCrited = 8,
    OnHPZero = 21,
    OnHPChange = 22,
    AutoBattle = 23,
    StopAutoBattle = 24,
    SwitchShip = 31,
    WaveEnd = 32,
    UseInterpereProp = 41,
    BeUsedInterpereProp = 42,
    BattleVictory = 43,
    DefenderInterpere = 44,
}
