namespace Proj_pavik;

/// <content>What a battle begins with.</content>
public static partial class StageConstData
{
    /// <summary>A new battle of that mode. Of the one before it keeps the stage, the ships, the wingmen and the pilot, which are chosen by then.</summary>
    public static void InitData(BattleMode mode)
    {
        var stage = C_Stage;
        var mission = stage is null ? null : MissionDictionary.GetParam(stage.id);
        PerGame<Latest>.Instance.Battle = new Battle(BattleModes.Of(mode))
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
        Rules.GetControl().MakeReady(mission);
    }
}
