using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Decides which guide (tutorial) is shown to the player next, and remembers which ones the player has seen.</summary>
public sealed class GuideControl : RichControlBase<GuideControl>
{
    private const string StateKeyPrefix = "GuideGroupState_";

    // The saved state of a guide that isn't shown any more. Lower values count how often it has begun: a guide that is never finished comes three times.
    private const int SeenState = 3;
    private const int NoGroupId = -1;

    // This guide leads to the next mission, so it is shown even if the player has already seen another guide on the same visit to home.
    private const int PreparationGroupId = 4;
    private const int ShipLevelUpGroupId = 16;
    internal const string MissionsWindowName = "3DSceneUICamera (SelectMissionView)";

    private const float SlowTimeScale = 0.02f;
    private const float SlowDownSeconds = 0.3f;
    private const float SpeedUpSeconds = 0.05f;

    private static readonly string ShopWindowName = typeof(ShopUI).FullName!;

    private int currentGroup;
    private GuideGroup? pendingGuide;
    private bool hasShownGuide;

    private static bool IsInFight => GlobalConstData.BwtweenBattleStatus(BattleEnum.StartBattle, BattleEnum.GameFinish);

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.EnterHome, _ => hasShownGuide = false);
        base.DefaultListener();
        SwitchListener(true);
        DebugCostomControl.AddFunction("重置所有新手引导", static _ => GuideGroupDictionary.GetParamList().ForEach(static group => SetState(group.id, 0)));
        DebugCostomControl.AddFunction("重置单个新手引导", static group => SetState(ConsoleInputParser.ParseExistingId(group, GuideGroupDictionary.Contain), 0));
    }

    public override void InitAfterLogin()
    {
        currentGroup = 0;
        pendingGuide = null;
        hasShownGuide = false;
    }

    /// <summary>Starts a guide if its conditions are met. Also returns true if the guide has to wait for a window or another guide.</summary>
    public bool TryOpen(int group)
    {
        if (!GuideGroupDictionary.Contain(group) || GuideGroupDictionary.GetParam(group) is not { } guide || !IsDue(guide))
            return false;
        if (currentGroup <= 0 && pendingGuide is null)
            OpenGroup(guide);
        return true;
    }

    /// <summary>The id of the running guide; less than 1 if there is none.</summary>
    public int GetCurrentGuide() => currentGroup;

    /// <summary>Ends the running guide and marks it as seen. To be called when the player has followed or dismissed it.</summary>
    public void FinshGuide()
    {
        if (currentGroup > 0)
            SetState(currentGroup, SeenState);
        EndGuide();
    }

    /// <summary>Ends the running guide, because the player skips it.</summary>
    public void JumpGuide()
    {
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityComplete, ActivityType.GuideJump, $"{currentGroup}");
        FinshGuide();
    }

    /// <summary>Called when the window of the guide has opened.</summary>
    internal void OnWindowOpened()
    {
        if (pendingGuide is not { } begun)
            return;
        currentGroup = begun.id;
        pendingGuide = null;
        hasShownGuide |= begun.id != PreparationGroupId;
        SetState(begun.id, GetState(begun.id) + 1);
        if (begun.id == ShipLevelUpGroupId)
            PlayerShipControl.I.SetCurSelectShip(0);
    }

    /// <summary>Ends the running guide without marking it as seen, because the player hasn't reacted to it. It is shown again another time.</summary>
    /// <param name="isNoticed">False if the player was busy with something else and hasn't seen the guide.</param>
    internal void PostponeGuide(bool isNoticed)
    {
        if (currentGroup > 0 && !isNoticed)
            SetState(currentGroup, GetState(currentGroup) - 1);
        hasShownGuide = false;
        EndGuide();
    }

    private static int GetState(int group) => PlayDataControl.I.GetData(StateKeyPrefix + group);

    private static void SetState(int group, int state) => PlayDataControl.I.SetData(StateKeyPrefix + group, state);

    // A player who has already done what a guide shows doesn't need that guide.
    private static bool IsSeenOrUnneeded(int group)
    {
        if (GetState(group) == SeenState)
            return true;
        return GuideGroupDictionary.GetParam(group) is { } guide && Array.Exists(guide.Done, static counter => PlayDataControl.I.GetData(counter) > 0);
    }

    private static bool IsRedDotConditionMet(GuideGroup guide)
        => guide.RedDot == RedDotType.None || RedDotCtr.I.Check(guide.RedDot, guide.RedDotID > 0 ? new RDT_Args_ID(guide.RedDotID) : null);

    private bool IsDue(GuideGroup guide)
        => RiRodiDoruRadudu.Instance.OpenGuide
            && !IsSeenOrUnneeded(guide.id)
            && (guide.id == PreparationGroupId || !hasShownGuide)
            && (guide.MissionID <= 0 || (int)PlayDataManager.Instance.GetMissionFinishState(guide.MissionID) >= guide.MissionState)
            && (guide.CurMission <= 0 || HomeDataCenter.CurMission?.id == guide.CurMission)
            && (guide.PreGroupID <= 0 || IsSeenOrUnneeded(guide.PreGroupID))
            && DetermineInterpreter.Interpreter(guide.determines, all: true, ship: null)
            && IsRedDotConditionMet(guide);

    private void OpenGroup(GuideGroup guide)
    {
        var place = GuideConfigDictionary.GetParam(guide.startID)?.NeedTopUIName;
        if (place == MissionsWindowName || place == ShopWindowName)
        {
            pendingGuide = guide;
            PopUpManager.Instance.RegistPopUpPages(PopUpEnum.Guide, () => ShowIfDue(guide), () => pendingGuide = null, first: false);
        }
        else if (place != GuideUI.BattleWindowName)
        {
            Show(guide);
        }
        else if (IsInFight)
        {
            StageCommonControler.ChangeTimeScale(SlowTimeScale, SlowDownSeconds);
            GlobalConstData.battleGuideShowing = true;
            Show(guide);
        }
    }

    private void EndGuide()
    {
        pendingGuide = null;
        var ended = currentGroup;
        currentGroup = NoGroupId;
        if (ended <= 0)
            return;
        if (IsInFight)
        {
            StageCommonControler.ChangeTimeScale(StageCommonControler.FullSpeedTimeScale, SpeedUpSeconds);
            GlobalConstData.battleGuideShowing = false;
        }
        else
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_GuideOver, ended);
        }
    }

    // The guide has waited in the queue of windows, and may no longer be due.
    private void ShowIfDue(GuideGroup guide)
    {
        if (!IsDue(guide))
            return;
        if (guide.JumpUI != UIEnum.None)
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, guide.JumpUI);
        Show(guide);
    }

    private void Show(GuideGroup guide)
    {
        pendingGuide = guide;
        FerroxEntry.GetModule<UIModule>().ShowOrCallBack<GuideUI>(() => pendingGuide = null, guide.startID);
    }
}
