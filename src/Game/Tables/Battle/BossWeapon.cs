namespace Proj_pavik;

/// <summary>The phases of a boss. The id is that of the boss in <see cref="EnemyConfig"/>.</summary>
public sealed class BossWeapon : ConfigRow
{
    public BossSkillInfo? BossSkill1;
    public BossSkillInfo? BossSkill2;
    public BossSkillInfo? BossSkill3;
    public BossSkillInfo? BossSkill4;
    public BossSkillInfo? BossSkill5;
}
