using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Lets the player win a mission with three stars again, without a battle.</summary>
public static class MissionSweep
{
    private const int TicketItemId = 1005;
    private const int WinVideoId = 3006;
    private const float PermilleScale = 1000;

    /// <summary>Returns the price of a sweep: a ticket, and the energy that the mission costs anyway.</summary>
    public static UserItemData[] GetPrice(int missionId) => [new UserItemData(TicketItemId, 1), .. EnergyControl.GetEnergyPrice(missionId)];

    /// <summary>Returns how many more times the player can sweep the mission today.</summary>
    public static int CountSweepsLeft(int missionId)
        => Math.Max(ConfigMgr.Instance.constSettingConfig.DailySweepCount - DailyDataControl.I.GetData(GetSweepCountKey(missionId)), 0);

    /// <summary>Pays for a sweep and shows its rewards, or tells the player what is missing.</summary>
    public static void TrySweep(Mission mission)
    {
        var cost = EnergyControl.GetEnergyCost(mission.id);
        if (CountSweepsLeft(mission.id) == 0)
            EasyFunction.ShowMessage(LangText.GetText("SweepTip7"));
        else if (!UserItemControl.I.IsItemEnough(TicketItemId, 1))
            UserItemControl.I.ShowLackingItem(TicketItemId);
        else if (EnergyControl.GetEnergy() < cost)
            UserItemControl.I.ShowLackingItem(EnergyControl.EnergyID);
        else if (EnergyControl.Instance.UsedEnergy(cost)
            && UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.消耗_模式1使用道具, ""), TicketItemId, 1, showLack: true))
            Sweep(mission);
    }

    private static string GetSweepCountKey(int missionId) => StrConst.DailySweepCount + missionId;

    // Counts the win and draws the rewards as after a battle.
    private static void Sweep(Mission mission)
    {
        StageConstData.Rules = BattleModes.GetRules(BattleMode.LevelMode);
        StageConstData.ADID_Win = WinVideoId;
        StageConstData.RewardRate = 1;
        StageConstData.pilotUpFactor = CalculateGoldFactor();
        var stage = StageDictionary.GetParam(mission.id)!;
        ItemDropManager.Instance.InitItemDropInfo(stage);
        // Counts every enemy of the stage as killed. The kills of the last battle don't count here, because they have been counted already.
        SendPlayEvent(PlayEvent.B_KillEnemyCount, Stage_EnemyControl.GetStageEnemyCount(stage));
        SendPlayEvent(PlayEvent.P_M1, 1, mission.id);
        SendPlayEvent(PlayEvent.P_M_P_, 1, mission.id);
        MsgDispatcher.SendMessage(MyGlobalEventType.AddRacePlayPoint, 1);
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityComplete, ActivityType.MissionSweep, $"{mission.id}");
        DailyDataControl.I.SetData(GetSweepCountKey(mission.id), DailyDataControl.I.GetData(GetSweepCountKey(mission.id)) + 1);

        TempDataManager.Instance.AddTempPackages(ItemDropManager.Instance.CalSettlementItem(1), keepPending: false);
        SpecialUIManager.Instance.UserStateIns?.SetActive(false);
        FerroxEntry.GetModule<UIModule>().Show<WinUI>(TempDataManager.Instance.ReserveFor<WinUI>().ToList(), mission.id, true);
    }

    private static void SendPlayEvent(PlayEvent what, params ReadOnlySpan<object?> about)
        => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, [what, .. about]);

    // Returns the factor by which skills raise the gold of a sweep, as they do by themselves in a battle.
    // Some skills add to the player's bonus, others multiply the gold.
    private static float CalculateGoldFactor()
    {
        var skillOfWingman = WingmanControl.I.GetCurrentUseWingmanStar(0)?.Buff2ID ?? 0;
        var skills = StageDataManager.GetSkillActionIds([skillOfWingman]).Select(HighActionDictionary.GetParam).OfType<HighAction>();
        var owned = PermilleScale + PlayerPropertiesManager.Instance.GetAll(false).GoldAddPlus;
        var raised = owned;
        var factor = 1f;
        foreach (var action in skills.SelectMany(static skill => skill.buffDurationType == BuffDurationType.NotBuff ? skill.BaseActions : skill.AddActions))
        {
            if (action.name == ActionKey.CA_GoldAddPlus)
                raised += action.GetInt(0);
            else if (action.name == ActionKey.PA_AddCoin)
                factor *= action.GetInt(0) / PermilleScale;
        }

        return factor * raised / owned;
    }
}
