namespace Proj_pavik;

/// <content>Prepares a battle, and removes everything that belongs to it at the end.</content>
public sealed partial class StageDataManager
{
    /// <summary>Prepares a battle. The loader for that mode then loads its scene.</summary>
    /// <param name="shipIDs">The rows of the player's ships, 0 for an empty place. The battle begins with the first one.</param>
    public static void InitBattleData(BattleMode mode, Stage? stage, int[] shipIDs, int[] wingmanIDs, int[] itemIDs, string[]? extraInfo = null)
    {
        var rules = BattleModes.GetRules(mode);
        // In the ladder, the next level may follow directly; then the battle before it has not been cleared yet.
        if (RuntimePlayer is not null)
            Instance.ClearBattleData();
        var level = rules.GetMinWeaponLevel(ConfigMgr.Instance.constSettingConfig);
        Instance.battle = new Battle { LastStageID = stage?.id ?? 0, extraInfo = extraInfo ?? [], Level = level, MinWeaponLevel = level };
        CloudSaveManager.Instance.SaveToCloud();

        StageConstData.C_Stage = stage;
        StageConstData.AllShipIDs = shipIDs;
        StageConstData.AllWingmanIDs = wingmanIDs;
        StageConstData.AllPilot = PilotControl.I.GetBattlePilot();
        SetShipData(shipIDs.FirstOrDefault(static id => id != 0));
        StageSingleControl.Instance.Stage_WingmanControl.InitCtr(wingmanIDs.FirstOrDefault());
        StageConstData.TimeScale = 1;
        StageConstData.InitData(mode);
        StageConstData.UsedItems = itemIDs;
        var skills = GetSkillActionIds(StageSingleControl.Instance.Stage_WingmanControl.GetCurrentWingmansBuff2ID());
        StageConstData.AllEffectIDs =
        [
            .. skills,
            .. rules.GetControl().ShipActionIds,
            .. ModeBuffDictionary.GetParam((int)mode)?.buffEffects ?? [],
            .. stage?.PlayerEffect ?? [],
        ];
        GlobalConstData.SetBattleStatus(BattleEnum.Home);
        GlobalConstData.SetBattleStatus(BattleEnum.ReadyBattle);
        GlobalConstData.IsPause = false;
        if (stage is not null)
            ItemDropManager.Instance.InitItemDropInfo(stage);
    }

    /// <summary>Ends the battle: removes everything that belongs to it.</summary>
    public void ClearBattleData()
    {
        battle.EvaluateInfos = [];
        RuntimePlayer?.Clear();
        SetRunTimeShip(null);
        SourceShipID = 0;
        PlayerShipID = 0;
        LastShipID = 0;
        isTrialShip = false;
        GlobalConstData.IsPause = false;
        GlobalConstData.SetBattleStatus(BattleEnum.Home);
        ItemDropManager.Instance.ClearAllItem();
        ItemDropManager.Instance.ClearData();
        // If the drops of this battle stayed, MissionSweep would later pay them out, too.
        BattleDropControl.I.Clear();
        ClearBeforeBattleFinish();
        NewObjectPoolMgr.Instance.BulletPool.ReleaseAllBullet();
        Stage_EnemyControl.ClearAllEnemy();
        StageConstData.C_Stage = null;
        BattleBuffSelected.Clear();
        BattleBuffWaves.Clear();
    }

    /// <summary>Removes the wingman and the mirror image of the player's ship.</summary>
    public void ClearBeforeBattleFinish()
    {
        StageSingleControl.Instance.Stage_WingmanControl.ClearAllWingman();
        MsgDispatcher.SendMessage(MyGlobalEventType.Player_ClearMirrorShip);
    }

    /// <summary>Returns the high actions of all skills with which the ship starts any battle.</summary>
    internal static IEnumerable<int> GetSkillActionIds(int[] skillsOfWingman)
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
