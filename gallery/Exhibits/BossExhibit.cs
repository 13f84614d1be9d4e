using Proj_pavik;

namespace Pavik.Gallery;

/// <summary>Shows one phase of a boss: its beginning, and then its guns as they fire.</summary>
/// <param name="team">The team that consists of the boss alone.</param>
/// <param name="number">The number of the phase, from 0.</param>
internal sealed class BossExhibit(EnemyTeam team, BossSkillInfo[] phases, int number) : TestBattleExhibit("Bosses", team.id)
{
    private const int FramesPerSecond = 60;
    private const int FramesUntilArrived = 200;
    private const int FramesPerEarlierPhase = 160;
    private const float SecondsToAppear = 1.4f;
    private const float PhaseChangeSeconds = 0.4f;

    // The seconds from the start of a gun until its shots can be seen. A laser takes longest, because it shows a warning first.
    private const float GunStartupSeconds = 1.1f;
    private const float SecondsBetweenPictures = 1.6f;

    private readonly Weapon[] guns = [.. phases[number].weaponInfos.Select(static gun => WeaponDictionary.GetParam(gun.id)!)];

    public static IEnumerable<BossExhibit> All
        => from boss in BossWeaponDictionary.GetParamList()
           let team = EnemyTeamDictionary.GetParamList().First(team => team.enemyIDs is [var only] && only == boss.id)
           let skills = (BossSkillInfo?[])[boss.BossSkill1, boss.BossSkill2, boss.BossSkill3, boss.BossSkill4, boss.BossSkill5]
           let phases = skills.OfType<BossSkillInfo>().ToArray()
           from number in Enumerable.Range(0, phases.Length)
           select new BossExhibit(team, phases, number);

    protected override string Detail
    {
        get
        {
            var remarks = guns.Where(static gun => !IsWarning(gun)).Select(static gun => gun.Remark).Distinct();
            return $"{number + 1}: {string.Join(", ", remarks)}";
        }
    }

    protected override IReadOnlyList<int> CaptureFrameNumbers
    {
        get
        {
            var begins = guns.Select(static gun => gun.AwakeDelay).Distinct().Order().ToList();
            while (begins.Count < 3)
                begins.Add(begins[^1] + SecondsBetweenPictures);
            float[] telling = [begins[0], begins[begins.Count / 2], begins[^1]];
            return
            [
                ToFrames(number == 0 ? SecondsToAppear : PhaseChangeSeconds),
                .. telling.Select(begin => ToFrames(phases[number].weaponInsDelay + begin + GunStartupSeconds)),
            ];
        }
    }

    protected override void ConfigureBattle() => TestBattle.ChooseEnemyTeam(team.id);

    protected override void OnEnemiesAppeared(Studio studio)
    {
        StopPlayerFireAndClearBullets();
        if (number == 0)
            return;
        studio.RunFrames(FramesUntilArrived);
        var boss = Stage_EnemyControl.GetAliveEnemy()[0].runTimeShip!;
        foreach (var phase in phases[1..(number + 1)])
        {
            studio.RunFrames(FramesPerEarlierPhase);
            boss.LoseHP(boss.GetHP() - boss.HP.GetValueMax() * phase.HealthPrecen / 100);
        }
    }

    private static int ToFrames(float seconds) => (int)(seconds * FramesPerSecond);
}
