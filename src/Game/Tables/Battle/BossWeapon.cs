namespace Proj_pavik;

/// <summary>The phases of a boss, under the id of its enemy row.</summary>
public sealed class BossWeapon : ConfigRow
{
    public BossSkillInfo? BossSkill1;
    public BossSkillInfo? BossSkill2;
    public BossSkillInfo? BossSkill3;
    public BossSkillInfo? BossSkill4;
    public BossSkillInfo? BossSkill5;
}
