namespace Proj_pavik;

/// <summary>What developers can do to the missions from their console, and what those who review the game in a store see of them.</summary>
internal static class HomeDeveloperCommands
{
    private const int FirstMission = 1001;

    private static PlayDataControl Progress => PlayDataControl.I;

    public static void Register()
    {
        DebugCostomControl.AddFunction("解锁所有关卡", static _ => PassAll());
        DebugCostomControl.AddFunction("解锁指定关卡·ID", static id => SetState(id, MissionFinishState.Pass));
        DebugCostomControl.AddFunction("重置所有关卡解锁状态", static _ => ResetAll());
        DebugCostomControl.AddFunction("锁定指定关卡", static id => SetState(id, MissionFinishState.IsLock));
        DebugCostomControl.AddFunction("增加燃油", static amount => AddTo(ExploreSystemControl.DataFacade.AddFule, amount));
        DebugCostomControl.AddFunction("增加荣誉币", static amount => AddTo(ExploreSystemControl.DataFacade.SetHonour, amount));
        DebugCostomControl.AddFunction("进入试玩模式，输入试玩的飞机id,关卡id", Try);
        DebugCostomControl.AddFunction("通关关卡", static _ => PassMission());
    }

    /// <summary>Whoever reviews the game in a store can go everywhere.</summary>
    public static void PassForReview()
    {
        if (!SDKExtension.IsOpen(SDKOpenFunction.DesignMode))
            PassAll();
    }

    private static void PassAll()
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.M == 1))
            PlayDataManager.Instance.SetMissionPass(mission);
    }

    private static void SetState(string mission, MissionFinishState state) => Progress.SetData(StrConst.P_M2 + mission, (int)state);

    private static void AddTo(Action<int> add, string amount)
    {
        if (int.TryParse(amount, out var number))
            add(number);
    }

    private static void ResetAll()
    {
        foreach (var mission in MissionDictionary.GetParamList())
            SetState($"{mission.id}", MissionFinishState.IsLock);
        SetState($"{FirstMission}", MissionFinishState.Unlock);
    }

    private static void Try(string shipAndStage)
    {
        if (shipAndStage.Split(',') is not [var shipText, var stageText] || !int.TryParse(shipText, out var ship) || !int.TryParse(stageText, out var stage))
            return;
        StageDataManager.SetInitShip(ship);
        HomeControl.I.EnterBattle(stage, [], BattleMode.TrialMode, UIEnum.ConPackUI);
    }

    private static void PassMission()
    {
        if (!GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle))
            return;
        GlobalConstData.SetBattleStatus(BattleEnum.GameClear);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Finish);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Pass, HomeDataCenter.CurMission?.id ?? 0);
        StageDataManager.Instance.ClearBeforeBattleFinish();
        NewObjectPoolMgr.Instance.BulletPool.ReleaseAllBullet();
    }
}
