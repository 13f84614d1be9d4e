using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Wins a mission with three stars once more without flying it.</summary>
public static class MissionSweep
{
    private const int Ticket = 1005;
    private const int WinVideo = 3006;
    private const float Thousand = 1000;

    /// <summary>A ticket, and the energy that the mission costs anyway.</summary>
    public static UserItemData[] GetPrice(int missionId) => [new UserItemData(Ticket, 1), .. EnergyControl.GetPrice(missionId)];

    /// <summary>How often the mission can still be swept today.</summary>
    public static int CountLeft(int missionId) => Math.Max(ConfigMgr.Instance.constSettingConfig.DailySweepCount - DailyDataControl.I.GetData(KeyOf(missionId)), 0);

    /// <summary>Pays and shows what it brings, or says what is missing.</summary>
    public static void TrySweep(Mission mission)
    {
        var cost = EnergyControl.GetEnergyCost(mission.id);
        if (CountLeft(mission.id) == 0)
            EasyFunction.ShowMessage(LangText.GetText("SweepTip7"));
        else if (!UserItemControl.I.IsItemEnough(Ticket, 1))
            UserItemControl.I.ShowLackingItem(Ticket);
        else if (EnergyControl.GetEnergy() < cost)
            UserItemControl.I.ShowLackingItem(EnergyControl.EnergyID);
        else if (EnergyControl.Instance.UsedEnergy(cost) && UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.消耗_模式1使用道具, ""), Ticket, 1, showLack: true))
            Sweep(mission);
    }

    private static string KeyOf(int missionId) => StrConst.DailySweepCount + missionId;

    // What the mission drops is counted as after a battle.
    private static void Sweep(Mission mission)
    {
        (StageConstData.Rules, StageConstData.ADID_Win, StageConstData.RewardRate) = (BattleModes.Of(BattleMode.LevelMode), WinVideo, 1);
        StageConstData.pilotUpFactor = FindGoldFactor();
        var stage = StageDictionary.GetParam(mission.id)!;
        ItemDropManager.Instance.InitItemDropInfo(stage);
        // All that wait there: what was shot in the last battle has been counted.
        Tell(PlayEvent.B_KillEnemyCount, Stage_EnemyControl.GetStageEnemyCount(stage));
        Tell(PlayEvent.P_M1, 1, mission.id);
        Tell(PlayEvent.P_M_P_, 1, mission.id);
        MsgDispatcher.SendMessage(MyGlobalEventType.AddRacePlayPoint, 1);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityComplete, ActivityType.MissionSweep, $"{mission.id}");
        DailyDataControl.I.SetData(KeyOf(mission.id), DailyDataControl.I.GetData(KeyOf(mission.id)) + 1);

        TempDataManager.Instance.AddTempPackages(ItemDropManager.Instance.CalSettlementItem(1), keepPending: false);
        SpecialUIManager.Instance.UserStateIns?.SetActive(false);
        FerroxEntry.GetModule<UIModule>().Show<WinUI>(TempDataManager.Instance.KeepFor<WinUI>().ToList(), mission.id, true);
    }

    private static void Tell(PlayEvent what, params ReadOnlySpan<object?> about) => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, [what, .. about]);

    // No ship flies whose skills would raise the gold. Some add to what the player owns, as wingmen do, others multiply it.
    private static float FindGoldFactor()
    {
        var skills = StageDataManager.GetSkillEffects([WingmanControl.I.GetCurrentUseWingmanStar(0)?.Buff2ID ?? 0]).Select(HighActionDictionary.GetParam).OfType<HighAction>();
        var owned = Thousand + PlayerPropertiesManager.Instance.GetAll(false).GoldAddPlus;
        var (raised, factor) = (owned, 1f);
        foreach (var action in skills.SelectMany(static skill => skill.buffDurationType == BuffDurationType.NotBuff ? skill.BaseActions : skill.AddActions))
        {
            if (action.name == ActionKey.CA_GoldAddPlus)
                raised += action.GetInt(0);
            else if (action.name == ActionKey.PA_AddCoin)
                factor *= action.GetInt(0) / Thousand;
        }

        return factor * raised / owned;
    }
}
