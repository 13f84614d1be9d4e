/*
 * Registers console commands that change mission progress, add resources, and start or win a
 * battle. HomeControl calls Register while it sets up its listeners, and each command then runs
 * its handler with the text that was typed. Handlers that expect numbers parse that text through
 * ConsoleInputParser, and ids are checked against the game's tables before they are used. Mission
 * states are written to the player's data directly, except when all missions are completed, which
 * goes through PlayDataManager.
 */
namespace Proj_pavik;

/// <summary>Commands of the developers' console for missions. This class also opens all missions for the reviewers of an app store.</summary>
internal static class HomeDeveloperCommands
{
    private const int FirstMissionId = 1001;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    public static void Register()
    {
        DebugCostomControl.AddFunction("解锁所有关卡", static _ => CompleteAllMissions());
        DebugCostomControl.AddFunction("解锁指定关卡·ID", static id => SetMissionState(ParseMissionId(id), MissionFinishState.Pass));
        DebugCostomControl.AddFunction("重置所有关卡解锁状态", static _ => ResetAllMissions());
        DebugCostomControl.AddFunction("锁定指定关卡", static id => SetMissionState(ParseMissionId(id), MissionFinishState.IsLock));
        DebugCostomControl.AddFunction("增加燃油", static amount => ExploreSystemControl.DataFacade.AddFule(ConsoleInputParser.ParseNumber(amount)));
        DebugCostomControl.AddFunction("增加荣誉币", static amount => ExploreSystemControl.DataFacade.SetHonour(ConsoleInputParser.ParseNumber(amount)));
        // This game has no affection points, so the command does nothing.
        DebugCostomControl.AddFunction("增加好感度", static _ => { });
        DebugCostomControl.AddFunction("进入试玩模式，输入试玩的飞机id,关卡id", StartTrialBattle);
        DebugCostomControl.AddFunction("通关关卡", static _ => PassMission());
        DebugCostomControl.AddFunction("ABTest", static _ => Log.Error($"AB:   {ABTestRunTime.I?.SetAB()}"));
    }

    /// <summary>Opens all missions for the people who review the game for a store.</summary>
    public static void CompleteMissionsForReview()
    {
        if (!SDKExtension.IsOpen(SDKOpenFunction.DesignMode))
            CompleteAllMissions();
    }

    /// <summary>
    /// Passes just the missions whose M is 1; the others keep their state, whereas ResetAllMissions
    /// also locks those.
    /// </summary>
    private static void CompleteAllMissions()
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.M == 1))
            PlayDataManager.Instance.SetMissionPass(mission);
    }

    private static int ParseMissionId(string id) => ConsoleInputParser.ParseExistingId(id, MissionDictionary.Contain);

    private static void SetMissionState(int mission, MissionFinishState state) => PlayDataControl.SetData(StrConst.P_M2 + mission, (int)state);

    private static void ResetAllMissions()
    {
        foreach (var mission in MissionDictionary.GetParamList())
            SetMissionState(mission.id, MissionFinishState.IsLock);
        // Comes after the loop, which would otherwise lock this mission again.
        SetMissionState(FirstMissionId, MissionFinishState.Unlock);
    }

    /// <summary>
    /// Takes two numbers, the ship id and then the stage id. The ship is set before EnterBattle,
    /// because that overload reads the ships in use from StageDataManager. No items are taken
    /// along, and ConPackUI replaces the return screen of the mode.
    /// </summary>
    private static void StartTrialBattle(string shipAndStage)
    {
        var numbers = ConsoleInputParser.ParseNumbers(shipAndStage, 2);
        var stage = ConsoleInputParser.RequireExistingId(numbers[1], StageDictionary.Contain);
        StageDataManager.SetInitShip(ConsoleInputParser.RequireExistingId(numbers[0], PlayerShipDictionary.Contain));
        HomeControl.I.EnterBattle(stage, [], BattleMode.TrialMode, UIEnum.ConPackUI);
    }

    private static void PassMission()
    {
        // Outside a running battle there is nothing to win, so the command does nothing.
        if (!GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle))
            return;
        // The status changes before the messages go out, so their listeners already find the
        // battle cleared.
        GlobalConstData.SetBattleStatus(BattleEnum.GameClear);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Finish);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Pass, HomeDataCenter.CurMission?.id ?? 0);
        StageDataManager.Instance.ClearBeforeBattleFinish();
        NewObjectPoolMgr.Instance.BulletPool.ReleaseAllBullet();
    }
}
