using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>What happens from the loading of the home scene until the player can use it, and the windows that open by themselves then.</content>
public sealed partial class HomeControl
{
    private const int Music = 1002;
    private const int FirstGiftPackId = 0;
    private const string MissionViewName = "3DSceneUICamera";
    private const float MissionsTimeoutSeconds = 5;
    private const float PopUpDelaySeconds = 0.5f;
    private const float SecondsOnWonMission = 1;
    private const float SecondsToNextMission = 2;

    private Routine? arrivalRoutine;
    private bool hasShownHome;

    private static PlayDataControl Progress => PlayDataControl.I;

    private static DailyDataControl Today => DailyDataControl.I;

    /// <summary>Shows the planets with their missions.</summary>
    internal void ShowMissions()
    {
        SpecialUIManager.Instance.SelectMissionView?.SetViewActive(true);
        OnHomeShown();
    }

    private static void Do(string what, Action step)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"The home screen opens without {what}");
        }
    }

    private static IEnumerator Open<T>() where T : BaseUI, new()
    {
        T? window = null;
        Do(typeof(T).Name, () => window = Windows.Show<T>());
        return window?.AwaitIEnumerator() ?? Array.Empty<object>().GetEnumerator();
    }

    private static void InitMissionView()
    {
        var view = Runtime.Current.Scenes.Find(MissionViewName)?.GetComponent<SelectMissionView>();
        if (Windows.GetUI<HomeMenuUI>() is { } menu && Windows.GetUI<UserStateUI>() is { } hud)
            SpecialUIManager.Instance.Init(menu, hud, view);
        view?.SetViewActive(true);
    }

    private static void SendBattleResult()
    {
        var result = StageDataManager.BattleResult;
        if (result >= 0)
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.P_MissionFinish_Home, StageDataManager.LastStageID, result);
    }

    private static void ShowLoginReward()
    {
        LoginGift.Open();
        Today.SetData(StrConst.TodayRewardsHasShow, 1);
    }

    private void EnterHome()
    {
        arrivalRoutine?.Stop();
        arrivalRoutine = UpdateManager.Instance.StartRoutine(RunArrivalSteps());
    }

    // The method Do catches the exceptions of a step, so that the loading window always closes.
    private IEnumerator RunArrivalSteps()
    {
        Do("what reviewers may see", HomeDeveloperCommands.CompleteMissionsForReview);
        Do("the red dots", RedDotCtr.I.RegisterRedDot);
        Do("the music", static () => UIAudioManager.Instance.Play(AudioCompositeType.Single, Music));
        GlobalConstData.SetBattleStatus(BattleEnum.Home);
        Do("the energy", EnergyControl.Instance.Open);
        HomeDataCenter.CurMission = null;
        MsgDispatcher.SendMessage(MyGlobalEventType.CheckIsOpenLoginReward);

        yield return Open<UserStateUI>();
        Do(nameof(MessageUI), static () => Windows.Show<MessageUI>());
        yield return Open<HomeMenuUI>();
        Do("the stars", StarCollectControl.I.RefreshTotalStar);
        Do("the missions", InitMissionView);
        for (var waited = 0f; !SelectMissionUI.isFirstInit && waited < MissionsTimeoutSeconds; waited += Time.UnscaledDelta)
            yield return null;
        if (!SelectMissionUI.isFirstInit)
            Log.Error("The home screen opens without the planets and their missions, which have not loaded in time.");

        Do("rewards that were left", TempDataManager.Instance.ObtainSaveData);
        Do("the first screen", ShowReturnScreen);
        Do("the version's rewards", static () => new VersionManager().CheckVerionReward());
        Do("the race", static () => RaceShipControl.I.CalPass(isOnline: true));
        Do("the next race", RaceShipControl.I.CheckNewCanActiveRace);
        Do("the ships", static () => PlayerShipControl.I.CheckShipInBattle());
        Do("the battle's result", SendBattleResult);
        CloudSaveManager.Instance.GameVersion = RiRodiDoruRadudu.Instance.GameVersion;
        Do("a match that was left", PvpMatchControl.I.ReenterPvp);
        Do("the activities", ActivitySystem.I.CheckActivityOpen);
        Do("an activity's jump", ActivitySystem.I.CheckActivityJump);
        // Called as late as this, because the graphics driver frees the battle's memory only after some time.
        ProcessMemory.TrimNativeHeap();
        LoadingControl.Instance.CloseLoading();
        Log.Info("The player is at home.");
        Do("news of the record", SaveProblemNotice.ShowAtHome);
        // Lets the player see home before the first window covers it.
        yield return Wait.Seconds(PopUpDelaySeconds);
        PopUpManager.Instance.AllowRewardPopUps();
        if (PlayDataManager.Instance.HasPendingNextMission)
        {
            yield return Wait.Seconds(SecondsOnWonMission);
            // Waits until no window with rewards is open, because the window would hide the move to the next mission.
            yield return Wait.Until(static () => PopUpManager.Instance.CurrentPage is null);
            Do("the next mission", static () => SpecialUIManager.Instance.SelectMissionView?.GoToNextMission());
            yield return Wait.Seconds(SecondsToNextMission);
        }

        PopUpManager.Instance.StartCheck();
    }

    private void ShowReturnScreen()
    {
        if (!CheckJumpUI(returnScreen, showMessage: false))
            returnScreen = UIEnum.SelectMissionUI;
        object?[] args = [returnScreen, .. returnScreenArgs ?? []];
        returnScreenArgs = null;
        NewSwitchMainUI(args);
    }

    private void OnHomeShown()
    {
        PassCheckControl.I.CheckMissionObtain();
        GameHistoryControl.I.OneClickCollections();
        PassCheckControl.I.EndTimeReward();
        SevenDailySignControl.I.EndTimeReward();
        HangupControl.I.ChyeckHangupNeedShow();
        if (Today.GetData(StrConst.DailyEnter) == 0)
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_EnterGame, 1);
            Today.SetData(StrConst.DailyEnter, 1);
        }

        if (LoginGift.ShouldPopUp)
        {
            PopUpManager.Instance.RegistPopUpPages(PopUpEnum.LoginReward, ShowLoginReward,
                onHide: static () => RedDotCtr.I.NotifyAll(RedDotType.Login_Reward), first: false, isOffer: true);
        }

        if (Progress.GetData(StrConst.LTGiftPackFirstShowPrefix + FirstGiftPackId) != 0)
            PopUpManager.Instance.RegistPopUpPages(PopUpEnum.Mistery, ShowFirstGiftPack, null, first: false, isOffer: true);

        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
        hasShownHome = true;
    }

    private void ShowFirstGiftPack()
    {
        // This value says that a surprise gift still has to be shown. It is cleared only now, so that a player who leaves home before doesn't lose the gift.
        Progress.SetData(StrConst.LTGiftPackFirstShowPrefix + FirstGiftPackId, 0);
        LTGiftPackControl.I.SpawnLTGiftPack(FirstGiftPackId);
        if (hasShownHome)
            LTGiftPackControl.I.ShowLTGiftPack(FirstGiftPackId);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }
}
