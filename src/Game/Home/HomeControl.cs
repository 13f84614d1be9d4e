using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The home screen: where the player comes to from everywhere.</summary>
public sealed class HomeControl : RichControlBase<HomeControl>
{
    private const int Music = 1002;

    /// <summary>Whether the screen is open to the player; if not, a message can say what is missing.</summary>
    public static bool CheckJumpUI(UIEnum screen, bool showMessage)
        => JumpUICheckDictionary.GetParamList().Exists(row => row.EnumCount == screen && PlayDataManager.Instance.CheckPassWithUnlock(row.LevelLimit, showMessage));

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.EnterHome, EnterHome);
        RegListener(MyGlobalEventType.SwitchHomeMenu, FlyMission);
        base.DefaultListener();
        SwitchListener(true);
    }

    public override void InitAfterLogin() => GlobalConstData.SceneCanvas = FerroxEntry.GetModule<UIModule>().Canvas;

    /// <summary>Leaves home for a battle with the chosen ships.</summary>
    /// <param name="returnScreen">Opened when the player comes back.</param>
    public void EnterBattle(int stageId, int[] items, int mode, UIEnum returnScreen, string[]? extraInfo)
        => EnterBattle(stageId, StageDataManager.GetCurrentUseShip(), [WingmanControl.I.GetCurrentUseWingmanStar(0)?.id ?? 0], items, mode, returnScreen, extraInfo, null);

    /// <summary>Leaves home for a battle.</summary>
    /// <inheritdoc cref="EnterBattle(int, int[], int, UIEnum, string[])"/>
    public void EnterBattle(int stageId, int[] ships, int[] wingmen, int[] items, int mode, UIEnum returnScreen, string[]? extraInfo, object?[]? returnArguments)
    {
        foreach (var item in items)
            UserItemControl.I.TryUseItem(new ItemWayInfo(ItemWay.消耗_模式1使用道具, ""), item, 1, showLack: true);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, GetPlayEvent(mode), 1, stageId);
        HomeDataCenter.CurMission = MissionDictionary.GetParam(stageId);
        StageDataManager.InitBattleData(mode, StageDictionary.GetParam(stageId), ships, wingmen, items, extraInfo);
        LoadingControl.Instance.StartNormalLoading(mode);
        ClearHome();
    }

    /// <summary>Closes everything that belongs to the home screen.</summary>
    public void ClearHome()
    {
        UIOrderManager.Instance.CloseAll();
        SpecialUIManager.Instance.Clear();
        EasyFunction.TryCloseView<MessageUI>();
        EasyFunction.TryCloseView<NetLoadingUI>();
    }

    private static PlayEvent GetPlayEvent(int mode) => mode switch
    {
        (int)ReportGameMode.BossChallenge => PlayEvent.P_BossChallenge_Play_,
        (int)ReportGameMode.Interminable => PlayEvent.P_InfinityMission_Play_,
        (int)ReportGameMode.TrialMode => PlayEvent.P_Trial_Play_,
        (int)ReportGameMode.InfinityMode => PlayEvent.P_RealEndless_Play_,
        (int)ReportGameMode.Pvp => PlayEvent.P_Pvp_Play_,
        StageConstData.NewInfinityModel => PlayEvent.P_NI_Play_,
        (int)ReportGameMode.SurPvp => PlayEvent.P_SurPvp_Play_,
        _ => PlayEvent.P_M_P_,
    };

    // A second click comes when the battle is on its way.
    private void FlyMission(object?[]? args)
    {
        if (args is [UIEnum.MisiionPrepareUI, Mission mission] && GlobalConstData.CompairBattleStatus(BattleEnum.Home))
            EnterBattle(mission.id, [], (int)ReportGameMode.LevelMode, UIEnum.SelectMissionUI, null);
    }

    // Everything that the home scene shows is there as soon as it is loaded.
    private static void EnterHome(object?[]? args)
    {
        UIAudioManager.Instance.Play(AudioCompositeType.Single, Music);
        GlobalConstData.SetBattleStatus(BattleEnum.Home);
        HomeDataCenter.CurMission = null;
        StarCollectControl.I.RefreshTotalStar();
        TempDataManager.Instance.ObtainSaveData();
        Runtime.Current.Scenes.Find("3DSceneUICamera")?.GetComponent<SelectMissionView>()?.SetViewActive(true);
        LoadingControl.Instance.CloseLoading();
        Log.Info("The player is at home.");
        RecordNews.TellAtHome();
        new VersionManager().CheckVerionReward();
        PlayerShipControl.I.CheckShipInBattle();
        if (StageDataManager.BattleResult >= 0)
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.P_MissionFinish_Home, StageDataManager.LastStageID, StageDataManager.BattleResult);
        CloudSaveManager.Instance.GameVersion = RiRodiDoruRadudu.Instance.GameVersion;
    }
}
