/*
 * Brings the player from the loaded home scene to a usable home screen. EnterHome starts one
 * routine, which opens the windows in order, waits a limited time for the missions, settles what
 * is left from the last battle or session, closes the loading window and only then lets the queued
 * pop-ups come. ShowMissions and OnHomeShown do the work due when the planets appear, such as
 * collecting rewards and queueing the login reward and the gift pack. The steps depend on their
 * order, since later ones use windows that earlier ones opened.
 */
using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>What happens from the loading of the home scene until the player can use it, and the windows that open by themselves then.</content>
public sealed partial class HomeControl
{
    private const int MusicId = 1002;
    private const int FirstGiftPackId = 0;
    private const string MissionCameraName = "3DSceneUICamera";
    private const float MissionLoadTimeoutSeconds = 5;
    private const float PopUpDelaySeconds = 0.5f;
    private const float WonMissionViewSeconds = 1;
    private const float NextMissionMoveSeconds = 2;

    private Routine? arrivalRoutine;
    /// <summary>
    /// Turns true at the end of OnHomeShown. ShowFirstGiftPack reads it to decide whether the pack
    /// may be shown at once.
    /// </summary>
    private bool hasShownHome;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    /// <summary>Shows the planets with their missions.</summary>
    internal void ShowMissions()
    {
        SpecialUIManager.Instance.SelectMissionView?.SetViewActive(true);
        OnHomeShown();
    }

    /// <summary>
    /// Logs a failure and lets the caller go on. It covers only what the step does before it
    /// returns, not work that finishes in a later frame.
    /// </summary>
    private static void RunSafely(string what, Action step)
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
        RunSafely(typeof(T).Name, () => window = UIModule.Show<T>());
        // If the window couldn't be shown, an empty enumerator ends the caller's wait at once
        // instead of stopping the arrival.
        return window?.AwaitIEnumerator() ?? Array.Empty<object>().GetEnumerator();
    }

    /// <summary>
    /// Needs the menu and the HUD to be open already, so it runs after both have been awaited. If
    /// either is missing, Init is left out, but a view that was found is still activated.
    /// </summary>
    private static void InitMissionView()
    {
        var view = Runtime.Current.Scenes.FindActiveObject(MissionCameraName)?.GetComponent<SelectMissionView>();
        if (UIModule.GetUI<HomeMenuUI>() is { } menu && UIModule.GetUI<UserStateUI>() is { } hud)
            SpecialUIManager.Instance.Init(menu, hud, view);
        view?.SetViewActive(true);
    }

    private static void SendBattleResult()
    {
        var result = StageDataManager.BattleResult;
        // A negative result sends nothing; 0 counts as a result and is sent.
        if (result >= 0)
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.P_MissionFinish_Home, StageDataManager.LastStageID, result);
    }

    /// <summary>
    /// The day's flag is set after the window has opened, so a failure while opening leaves the
    /// reward still to be shown.
    /// </summary>
    private static void ShowLoginReward()
    {
        LoginGift.Open();
        DailyDataControl.SetData(StrConst.TodayRewardsHasShow, 1);
    }

    private void EnterHome()
    {
        // Stops an arrival that is still under way, so that two routines never open windows and
        // pop-ups side by side.
        arrivalRoutine?.Stop();
        arrivalRoutine = UpdateManager.Instance.StartRoutine(RunArrivalSteps());
    }

    // RunSafely catches the exceptions of a step, so that the loading window always closes.
    private IEnumerator RunArrivalSteps()
    {
        RunSafely("what reviewers may see", HomeDeveloperCommands.CompleteMissionsForReview);
        RunSafely("the red dots", RedDotCtr.I.RegisterRedDot);
        RunSafely("the music", static () => UIAudioManager.Instance.Play(AudioCompositeType.Single, MusicId));
        GlobalConstData.SetBattleStatus(BattleEnum.Home);
        RunSafely("the energy", EnergyControl.Instance.Open);
        HomeDataCenter.CurMission = null;
        MsgDispatcher.SendMessage(MyGlobalEventType.CheckIsOpenLoginReward);

        yield return Open<UserStateUI>();
        RunSafely(nameof(MessageUI), static () => UIModule.Show<MessageUI>());
        yield return Open<HomeMenuUI>();
        RunSafely("the stars", StarCollectControl.I.RefreshTotalStar);
        RunSafely("the missions", InitMissionView);
        // Counts unscaled time, so a slowed or stopped game clock can't stretch the wait. After
        // five seconds home opens anyway, with an error in the log.
        for (var waited = 0f; !SelectMissionUI.isFirstInit && waited < MissionLoadTimeoutSeconds; waited += Time.UnscaledDelta)
            yield return null;
        if (!SelectMissionUI.isFirstInit)
            Log.Error("The home screen opens without the planets and their missions, which have not loaded in time.");

        RunSafely("rewards that were left", TempDataManager.Instance.ObtainSaveData);
        // Comes after the wait for the missions, because the mission screen is what it falls back
        // to.
        RunSafely("the first screen", ShowReturnScreen);
        RunSafely("the version's rewards", static () => new VersionManager().CheckVerionReward());
        RunSafely("the race", static () => RaceShipControl.I.CalPass(isOnline: true));
        RunSafely("the next race", RaceShipControl.I.CheckNewCanActiveRace);
        RunSafely("the ships", static () => PlayerShipControl.I.CheckShipInBattle());
        RunSafely("the battle's result", SendBattleResult);
        CloudSaveManager.Instance.GameVersion = RiRodiDoruRadudu.Instance.GameVersion;
        RunSafely("a match that was left", PvpMatchControl.I.ReenterPvp);
        RunSafely("the activities", ActivitySystem.I.CheckActivityOpen);
        RunSafely("an activity's jump", ActivitySystem.I.CheckActivityJump);
        // Called as late as this, because the graphics driver frees the battle's memory only after some time.
        ProcessMemory.TrimNativeHeap();
        LoadingControl.Instance.CloseLoading();
        Log.Info("The player is at home.");
        RunSafely("news of the record", SaveProblemNotice.ShowAtHomeIfNeeded);
        // Lets the player see home before the first window covers it.
        yield return Wait.Seconds(PopUpDelaySeconds);
        PopUpManager.Instance.AllowRewardPopUps();
        // After a won mission the view rests for 1 s, waits for open pop-ups to close, then has 2
        // s for its move to the next mission.
        if (PlayDataManager.Instance.HasPendingNextMission)
        {
            yield return Wait.Seconds(WonMissionViewSeconds);
            // Waits until no window with rewards is open, because the window would hide the move to the next mission.
            yield return Wait.Until(static () => PopUpManager.Instance.CurrentPage is null);
            RunSafely("the next mission", static () => SpecialUIManager.Instance.SelectMissionView?.GoToNextMission());
            yield return Wait.Seconds(NextMissionMoveSeconds);
        }

        // Comes last, so that queued windows such as guides and offers don't cover the move to the
        // next mission.
        PopUpManager.Instance.StartCheck();
    }

    private void ShowReturnScreen()
    {
        if (!CheckJumpUI(returnScreen, showMessage: false))
            returnScreen = UIEnum.SelectMissionUI;
        // Puts the screen in front of its own arguments: a screen with one argument gives two
        // entries, and without arguments the screen stands alone. The arguments are then cleared
        // before the switch, so they serve for one arrival only.
        object?[] args = [returnScreen, .. returnScreenArgs ?? []];
        returnScreenArgs = null;
        NewSwitchMainUI(args);
    }

    /// <summary>
    /// Runs each time ShowMissions is called, not once per arrival, so whatever should happen only
    /// once is guarded by saved data.
    /// </summary>
    private void OnHomeShown()
    {
        PassCheckControl.I.CheckMissionObtain();
        GameHistoryControl.I.OneClickCollections();
        PassCheckControl.I.EndTimeReward();
        SevenDailySignControl.I.EndTimeReward();
        HangupControl.I.ChyeckHangupNeedShow();
        // The event goes out only while the daily value is 0; setting it to 1 keeps later visits
        // from sending it again.
        if (DailyDataControl.GetData(StrConst.DailyEnter) == 0)
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_EnterGame, 1);
            DailyDataControl.SetData(StrConst.DailyEnter, 1);
        }

        // Only queues the window. The reward is marked as shown in ShowLoginReward, so a player
        // who leaves before its turn gets it another time.
        if (LoginGift.ShouldPopUp)
        {
            PopUpManager.Instance.RegistPopUpPages(PopUpEnum.LoginReward, ShowLoginReward,
                onHide: static () => RedDotCtr.I.NotifyAll(RedDotType.Login_Reward), first: false, isOffer: true);
        }

        if (PlayDataControl.GetData(StrConst.LTGiftPackFirstShowPrefix + FirstGiftPackId) != 0)
            PopUpManager.Instance.RegistPopUpPages(PopUpEnum.Mistery, ShowFirstGiftPack, null, first: false, isOffer: true);

        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
        hasShownHome = true;
    }

    private void ShowFirstGiftPack()
    {
        // This value says that a surprise gift still has to be shown. It is cleared only now, so that a player who leaves home before doesn't lose the gift.
        PlayDataControl.SetData(StrConst.LTGiftPackFirstShowPrefix + FirstGiftPackId, 0);
        LTGiftPackControl.I.SpawnLTGiftPack(FirstGiftPackId);
        // If this runs before OnHomeShown has first reached its end, the pack is spawned but not
        // shown.
        if (hasShownHome)
            LTGiftPackControl.I.ShowLTGiftPack(FirstGiftPackId);
        MsgDispatcher.SendMessage(MyGlobalEventType.UserData_Change);
    }
}
