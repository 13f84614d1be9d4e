namespace Proj_pavik;

/// <content>What a battle begins with.</content>
public static partial class StageConstData
{
    /// <summary>A new battle of that mode, in the chosen stage.</summary>
    public static void InitData(BattleMode mode)
    {
        var mission = C_Stage is { } stage ? MissionDictionary.GetParam(stage.id) : null;
        Rules = BattleModes.Of(mode);
        Current.Counters.ClearAll();
        ResetCounts();
        NeedKillEnemyCount = Stage_EnemyControl.GetStageEnemyCount(C_Stage);
        DeadTime = mission?.PassTime ?? 0;
        BattleDropControl.I.SetDropItems(mode);
        Apply(Rules);
        Rules.GetControl().MakeReady(mission);
        StageDataManager.BattleBuffSelected.Clear();
    }

    private static void ResetCounts()
    {
        (RewardRate, Life, BigSkill, ShieldSkill) = (1, 0, 0, 0);
        (BattleScore, BattleGoldNum, KillEnemyCount, BeAttackTime) = (0, 0, 0, 0);
        (StartTime, BFStage, EndWave) = (0, false, false);
        (watchADFactor, pilotUpFactor, MissionLimit) = (1, 1, 1);
        (InterpereItemDrop, DefenseInterpere) = (0, 0);
        (OpenAutoBattle, AutoBattle, SpeedUpOn) = (false, false, false);
        (StageShowName, MissionInfos) = ("", []);
        ShipAbleMove = true;
        SwitchShipCD = ConfigMgr.Instance.constSettingConfig.ChangeShipCD;
    }

    // What may change while the battle runs.
    private static void Apply(BattleModeRules rules)
    {
        (UseDynamicProperties, HasDieItem) = (rules.UseDynamicProperties, rules.HasDieItem);
        (ShipSwitch, ShowDead, ShowSkills, ShowMultiKill) = (rules.ShipSwitch, rules.ShowDead, rules.ShowSkills, rules.ShowMultiKill);
        (PlayerCanShoot, EnemyCanShoot) = (rules.PlayerCanShoot, rules.EnemyCanShoot);
        (InitBF, ShowBF, WatchAD) = (rules.InitBF, rules.ShowBF, rules.WatchAD);
        (ADID_Win, ADID_Dead, ADID_Defeat) = (rules.WinAD, rules.DeadAD, rules.DefeatAD);
    }
}
