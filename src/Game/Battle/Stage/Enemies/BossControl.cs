using System.Collections;

namespace Proj_pavik;

/// <summary>Leads a boss through its phases. As its health falls, one phase after another begins, each with its own weapons and movements.</summary>
public sealed class BossControl
{
    private readonly List<BossSkillInfo> BossSkills;
    private Action<WeaponInfo[]?>? InitWeaponEvent;
    private Action<int[]>? InitMoveActionRef;
    private Routine? stepRoutine;

    // The index of the first phase that has not begun yet.
    private int lastIndex;

    /// <param name="bossWeaponId">The boss's enemy row; the row of its phases has the same number.</param>
    /// <param name="initWeapons">Called with the weapons of a new phase, or with null to take the boss's weapons away.</param>
    /// <param name="initMoves">Called with the movements of a new phase.</param>
    public BossControl(int bossWeaponId, Action<WeaponInfo[]?>? initWeapons, Action<int[]>? initMoves)
    {
        InitWeaponEvent = initWeapons;
        InitMoveActionRef = initMoves;
        BossSkills = GetPhases(bossWeaponId);
    }

    /// <summary>Returns the phases of a boss in their order, or an empty list for a boss without phases.</summary>
    public static List<BossSkillInfo> GetPhases(int bossWeaponId)
        => BossWeaponDictionary.GetParam(bossWeaponId) is { } row
            ? [.. new[] { row.BossSkill1, row.BossSkill2, row.BossSkill3, row.BossSkill4, row.BossSkill5 }.OfType<BossSkillInfo>()]
            : [];

    public void SwitchStep(int phase)
    {
        if ((uint)phase >= (uint)BossSkills.Count)
        {
            Log.Error($"A boss cannot switch to phase {phase}, because it has only {BossSkills.Count} phases, counted from 0; it stays in the current one.");
            return;
        }

        lastIndex = phase + 1;
        var begun = BossSkills[phase];
        InitMoveActionRef?.Invoke(begun.MoveActionRefIDs);
        stepRoutine?.Stop();
        stepRoutine = UpdateManager.Instance.StartRoutine(StepWeapons(begun));
    }

    /// <summary>Begins the phases that are due at this percentage of health, one after another. The boss stays in the last of them.</summary>
    public void OnHealthChange(float percent)
    {
        for (var i = lastIndex; i < BossSkills.Count && BossSkills[i].HealthPrecen > 0; i++)
            if (percent <= BossSkills[i].HealthPrecen)
                SwitchStep(i);
    }

    /// <summary>Called when the boss is gone: ends its phases.</summary>
    public void Clear()
    {
        InitWeaponEvent = null;
        InitMoveActionRef = null;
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
