namespace Proj_pavik;

/// <content>Sets the values with which a battle begins.</content>
public static partial class StageConstData
{
    /// <summary>Resets all values for a new battle of that mode, except for the stage, ships, wingmen and pilot, which are already chosen.</summary>
    public static void InitData(BattleMode mode)
    {
        var stage = C_Stage;
        var mission = stage is null ? null : MissionDictionary.GetParam(stage.id);
        PerGame<BattleHolder>.Instance.Battle = new Battle(BattleModes.GetRules(mode))
        {
            Stage = stage,
            AllShipIDs = AllShipIDs,
            AllWingmanIDs = AllWingmanIDs,
            AllPilot = AllPilot,
            NeedKillEnemyCount = Stage_EnemyControl.GetStageEnemyCount(stage),
            DeadTime = mission?.PassTime ?? 0,
            SwitchShipCD = ConfigMgr.Instance.constSettingConfig.ChangeShipCD,
        };
        BattleDropControl.I.SetDropItems(mode);
        Rules.GetControl().PrepareBattle(mission);
    }
}
