namespace Proj_pavik;

/// <content>How a battle is made ready, and how it is left.</content>
public sealed partial class StageDataManager
{
    // Before those of the first group, a battle of an event has two texts of its own.
    private const int FirstGroup = 2;
    private const int GroupSize = 4;

    /// <summary>Makes a battle ready; its scene comes with the load of that mode.</summary>
    /// <param name="shipIDs">The first filled place begins.</param>
    public static void InitBattleData(int modelId, Stage? stage, int[] shipIDs, int[] wingmanIDs, int[] itemIDs, string[]? extraInfo = null)
    {
        var battle = Instance.battle;
        BattleResult = -1;
        LastStageID = stage?.id ?? 0;
        CloudSaveManager.Instance.SaveToCloud();
        SetRunTimeShip(null);
        StageDataManager.extraInfo = extraInfo ?? [];
        battle.LeastLevel = GetLeastLevel(modelId);
        SetLevel(battle.LeastLevel);
        InitMode(modelId);

        StageConstData.AllShipIDs = shipIDs;
        StageConstData.AllWingmanIDs = wingmanIDs;
        SetShipData(shipIDs.FirstOrDefault(static id => id != 0));
        StageSingleControl.Instance.Stage_WingmanControl.InitCtr(wingmanIDs.FirstOrDefault());
        StageConstData.AllPilot = PilotControl.I.GetBattlePilot();
        battle.EvaluateInfos = GetConditions(modelId);
        CurWave = 0;
        StageConstData.TimeScale = 1;
        StageConstData.C_Stage = stage;
        StageConstData.InitData(modelId);
        StageConstData.UsedItems = itemIDs;
        StageConstData.AllEffectIDs = [.. GetSkillEffects(), .. GetPassEffects(modelId), .. ModeBuffDictionary.GetParam(modelId)?.buffEffects ?? [], .. stage?.PlayerEffect ?? []];
        GlobalConstData.SetBattleStatus(BattleEnum.Home);
        GlobalConstData.SetBattleStatus(BattleEnum.ReadyBattle);
        GlobalConstData.IsPause = false;
        if (stage is not null)
            ItemDropManager.Instance.InitItemDropInfo(stage);
    }

    /// <summary>Takes everything of the battle away and leaves it.</summary>
    public void ClearBattleData()
    {
        battle.EvaluateInfos = [];
        RuntimePlayer?.Clear();
        SetRunTimeShip(null);
        (SourceShipID, PlayerShipID, LastShipID, isTrialShip) = (0, 0, 0, false);
        GlobalConstData.IsPause = false;
        GlobalConstData.SetBattleStatus(BattleEnum.Home);
        ItemDropManager.Instance.ClearAllItem();
        ItemDropManager.Instance.ClearData();
        ClearBeforeBattleFinish();
        NewObjectPoolMgr.Instance.BulletPool.ReleaseAllBullet();
        Stage_EnemyControl.ClearAllEnemy();
        StageConstData.C_Stage = null;
        BattleBuffSelected.Clear();
        BattleBuffWaves.Clear();
    }

    /// <summary>Takes away what flies beside the player's ship.</summary>
    public void ClearBeforeBattleFinish()
    {
        StageSingleControl.Instance.Stage_WingmanControl.ClearAllWingman();
        MsgDispatcher.SendMessage(MyGlobalEventType.Player_ClearMirrorShip);
    }

    private static void InitMode(int modelId)
    {
        BattleBuffWaves.Clear();
        if (modelId == (int)ReportGameMode.InfinityMode)
            BattleBuffControl.I.InitBattleBuffWaves();
        IsNotPass = modelId == (int)ReportGameMode.LevelMode && PlayDataManager.Instance.GetMissionFinishState(LastStageID) < MissionFinishState.Pass;
    }

    private static List<EvaluateInfo> GetConditions(int modelId) => modelId switch
    {
        (int)ReportGameMode.LevelMode => EvaluateInfo.BuildMissionEva(LastStageID),
        (int)ReportGameMode.EventBattle => [.. ReadConditions(extraInfo)],
        _ => [],
    };

    // A group names its condition, what that asks for, and what it pays.
    private static IEnumerable<EvaluateInfo> ReadConditions(string[] texts)
        => from texts4 in texts.Skip(FirstGroup).Chunk(GroupSize)
           where texts4.Length == GroupSize
           let condition = new EvaluateInfo(Utils_Mathf.StrToInt(texts4[0]), Utils_Mathf.StrToInt(texts4[1]))
           where condition.type > 0
           select condition;

    // The pass of the ladder helps on the ladder alone.
    private static int[] GetPassEffects(int modelId) => modelId == StageConstData.NewInfinityModel ? NewInfinityControl.I.GetCurNIPassBonus()?.BuffIds ?? [] : [];

    private static IEnumerable<int> GetSkillEffects()
    {
        int[] skills =
        [
            .. EquipmentControl.I.GetCurEquipAllSkillIDs(),
            .. EquipmentControl.I.GetCurSuitSkillIDs(),
            .. StageSingleControl.Instance.Stage_WingmanControl.GetCurrentWingmansBuff2ID(),
            .. PilotControl.I.GetBattlePilotBuffList(StageConstData.AllPilot),
        ];
        return skills.Where(static id => EquipmentBuffDictionary.Contain(id)).SelectMany(static id => EquipmentBuffDictionary.GetParam(id)!.buffEffects);
    }
}
