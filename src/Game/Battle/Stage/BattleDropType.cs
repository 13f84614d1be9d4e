namespace Proj_pavik;

/// <summary>When extra items drop: with the death of an enemy, or at the end of the level.</summary>
public enum BattleDropType
{
    EnemyDead = 1,
    LevelFinish = 10,
}
