namespace Proj_pavik;

/// <summary>Where a battle stands; later stages have higher numbers.</summary>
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
