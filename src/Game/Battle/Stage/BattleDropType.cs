namespace Proj_pavik;

/// <summary>When something drops.</summary>
public enum BattleDropType
{
    EnemyDead = 1,
    LevelFinish = 10,
}
