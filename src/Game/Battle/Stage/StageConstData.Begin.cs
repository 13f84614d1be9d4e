using System.Globalization;

namespace Proj_pavik;

/// <content>What a battle begins with.</content>
public static partial class StageConstData
{
    // Below this recommended power nobody is held back.
    private const int LeastLimitedPower = 300000;

    /// <summary>A new battle of that mode, in the chosen stage.</summary>
    public static void InitData(int modelId)
    {
        var mission = C_Stage is { } stage ? MissionDictionary.GetParam(stage.id) : null;
        ModelID = modelId;
        Current.Counters.ClearAll();
        ResetCounts();
        NeedKillEnemyCount = Stage_EnemyControl.GetStageEnemyCount(C_Stage);
        DeadTime = mission?.PassTime ?? 0;
        BattleDropControl.I.SetDropItems(modelId);
        Apply(BattleModeRules.Of(modelId));
        switch (modelId)
        {
            case (int)ReportGameMode.LevelMode when mission is not null:
                InitMission(mission);
                break;
            case NewInfinityModel:
                OpenAutoBattle = IsFirstMissionPassed();
                DeadTime += NewInfinityControl.I.GetCurNIPassBonus()?.TimeAdd ?? 0;
                break;
            case (int)ReportGameMode.SurPvp:
                InterpereItemDrop = ConfigMgr.Instance.constSettingConfig.SurPvpInterpereDrop;
                break;
        }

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

    private static void Apply(BattleModeRules rules)
    {
        (UseDynamicProperties, HasDieItem) = (rules.UseDynamicProperties, rules.HasDieItem);
        (ShipSwitch, ShowDead, ShowSkills, ShowMultiKill) = (rules.ShipSwitch, rules.ShowDead, rules.ShowSkills, rules.ShowMultiKill);
        (PlayerCanShoot, EnemyCanShoot) = (rules.PlayerCanShoot, rules.EnemyCanShoot);
        (InitBF, ShowBF, WatchAD) = (rules.InitBF, rules.ShowBF, rules.WatchAD);
        (ADID_Win, ADID_Dead, ADID_Defeat) = (rules.WinAD, rules.DeadAD, rules.DefeatAD);
    }

    private static bool IsFirstMissionPassed() => PlayDataManager.Instance.CheckPassWithUnlock(FirstStage, showMessage: false);

    private static void InitMission(Mission mission)
    {
        OpenAutoBattle = IsFirstMissionPassed() && NewInfinityControl.I.AutoFightUnlock;
        StageShowName = LangText.GetText(mission.name);
        var power = PlayerPropertiesManager.Instance.GetTotalRank();
        MissionLimit = GetLimit(mission.Recpower, power);
        MissionInfos = [.. new[] { mission.id, mission.Recpower, power }.Select(static number => number.ToString()), MissionLimit.ToString(CultureInfo.InvariantCulture), ""];
        if (MissionLimit > 1)
            Report(ActivityType.MissionPowerLimit);
        if (PlayDataManager.Instance.GetMissionPassTime(mission.id) == 0)
            Report(ActivityType.MissionFirstEnter);

        static void Report(ActivityType what) => GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivitySuccess, what, MissionInfos);
    }

    // By the percentage of the recommended power that the player lacks.
    private static float GetLimit(int recommended, int power)
        => recommended <= LeastLimitedPower || recommended <= power ? 1 : (((long)recommended - power) * 100 / recommended) switch
        {
            >= 51 => 3,
            >= 41 => 2,
            >= 31 => 1.5f,
            >= 21 => 1.1f,
            _ => 1,
        };
}
