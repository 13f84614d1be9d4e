using System.Collections;

namespace Proj_pavik;

/// <summary>Leads a boss through its phases: each has its own weapons and steps.</summary>
public sealed class BossControl
{
    private readonly List<BossSkillInfo> BossSkills;
    private Action<WeaponInfo[]?>? InitWeaponEvent;
    private Action<int[]>? InitMoveActionRef;
    private Routine? stepRoutine;
    private int lastIndex;

    /// <param name="bossWeaponId">The boss's enemy row, whose number its phases bear too.</param>
    /// <param name="initWeapons">Takes the weapons of a phase; none takes them away.</param>
    /// <param name="initMoves">Takes the steps of a phase.</param>
    public BossControl(int bossWeaponId, Action<WeaponInfo[]?>? initWeapons, Action<int[]>? initMoves)
    {
        (InitWeaponEvent, InitMoveActionRef) = (initWeapons, initMoves);
        BossSkills = GetPhases(bossWeaponId);
    }

    /// <summary>In their order; none for who never changes.</summary>
    public static List<BossSkillInfo> GetPhases(int bossWeaponId)
        => BossWeaponDictionary.GetParam(bossWeaponId) is { } row
            ? [.. new[] { row.BossSkill1, row.BossSkill2, row.BossSkill3, row.BossSkill4, row.BossSkill5 }.OfType<BossSkillInfo>()]
            : [];

    public void SwitchStep(int phase)
    {
        if ((uint)phase >= (uint)BossSkills.Count)
        {
            Log.Error($"A boss has no phase {phase} but only {BossSkills.Count}; it stays in its own.");
            return;
        }

        lastIndex = phase + 1;
        var begun = BossSkills[phase];
        InitMoveActionRef?.Invoke(begun.MoveActionRefIDs);
        stepRoutine?.Stop();
        stepRoutine = UpdateManager.Instance.StartRoutine(StepWeapons(begun));
    }

    /// <summary>Begins each phase that the percentage has reached; the last of them stays.</summary>
    public void OnHealthChange(float percent)
    {
        for (var i = lastIndex; i < BossSkills.Count && BossSkills[i].HealthPrecen > 0; i++)
            if (percent <= BossSkills[i].HealthPrecen)
                SwitchStep(i);
    }

    /// <summary>The boss is gone.</summary>
    public void Clear()
    {
        (InitWeaponEvent, InitMoveActionRef) = (null, null);
        BossSkills.Clear();
        stepRoutine?.Stop();
    }

    private IEnumerator StepWeapons(BossSkillInfo phase)
    {
        InitWeaponEvent?.Invoke(null);
        yield return Wait.Seconds(phase.weaponInsDelay);
        if (GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle))
            InitWeaponEvent?.Invoke(phase.weaponInfos);
    }
}
