namespace Proj_pavik;

/// <summary>How far a battle has come; later states have higher numbers.</summary>
public enum BattleEnum
{
    Loading = 0,
    Home = 1,
    ReadyBattle = 2,
    StartBattle = 4,
    GameClear = 6,
    GameFinish = 8,
    Settle = 16,
}
