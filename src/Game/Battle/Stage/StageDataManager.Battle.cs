namespace Proj_pavik;

/// <content>How a battle is made ready, and how it is left.</content>
public sealed partial class StageDataManager
{
    /// <summary>Makes a battle ready; its scene comes with the load of that mode.</summary>
    /// <param name="shipIDs">The first filled place begins.</param>
    public static void InitBattleData(BattleMode mode, Stage? stage, int[] shipIDs, int[] wingmanIDs, int[] itemIDs, string[]? extraInfo = null)
    {
        var rules = BattleModes.Of(mode);
        // A level of the ladder may follow another, which nobody has left.
        if (RuntimePlayer is not null)
            Instance.ClearBattleData();
        var level = rules.LeastLevel(ConfigMgr.Instance.constSettingConfig);
        Instance.battle = new Battle { LastStageID = stage?.id ?? 0, extraInfo = extraInfo ?? [], Level = level, LeastLevel = level };
        CloudSaveManager.Instance.SaveToCloud();

        (StageConstData.C_Stage, StageConstData.AllShipIDs, StageConstData.AllWingmanIDs) = (stage, shipIDs, wingmanIDs);
        StageConstData.AllPilot = PilotControl.I.GetBattlePilot();
        SetShipData(shipIDs.FirstOrDefault(static id => id != 0));
        StageSingleControl.Instance.Stage_WingmanControl.InitCtr(wingmanIDs.FirstOrDefault());
        StageConstData.TimeScale = 1;
        StageConstData.InitData(mode);
        StageConstData.UsedItems = itemIDs;
        var skills = GetSkillEffects(StageSingleControl.Instance.Stage_WingmanControl.GetCurrentWingmansBuff2ID());
        StageConstData.AllEffectIDs = [.. skills, .. rules.GetControl().ShipEffects, .. ModeBuffDictionary.GetParam((int)mode)?.buffEffects ?? [], .. stage?.PlayerEffect ?? []];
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
        // A sweep pays for what lies there.
        BattleDropControl.I.Clear();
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

    /// <summary>The high actions of all skills with which the ship starts any battle.</summary>
    internal static IEnumerable<int> GetSkillEffects(int[] skillsOfWingman)
    {
        int[] skills =
        [
            .. EquipmentControl.I.GetCurEquipAllSkillIDs(),
            .. EquipmentControl.I.GetCurSuitSkillIDs(),
            .. skillsOfWingman,
            .. PilotControl.I.GetBattlePilotBuffList(PilotControl.I.GetBattlePilot()),
        ];
        return skills.Where(static id => EquipmentBuffDictionary.Contain(id)).SelectMany(static id => EquipmentBuffDictionary.GetParam(id)!.buffEffects);
    }
}
