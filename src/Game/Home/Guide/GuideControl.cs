using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Decides which guide (tutorial) is shown to the player next, and remembers which ones the player has seen.</summary>
public sealed class GuideControl : RichControlBase<GuideControl>
{
    private const string StateKey = "GuideGroupState_";

    // The saved state of a guide that isn't shown any more. Lower values count how often it was begun, so a guide that the player never finishes is shown three times.
    private const int Seen = 3;
    private const int NoneRuns = -1;

    // This guide leads to the next mission, so it is shown even if the player has already seen another guide on the same visit to home.
    private const int Preparation = 4;
    private const int RaisedShip = 16;
    internal const string Missions = "3DSceneUICamera (SelectMissionView)";

    private const float BattleScale = 0.02f;
    private const float SecondsToSlow = 0.3f;
    private const float SecondsToSpeed = 0.05f;

    private static readonly string Shop = typeof(ShopUI).FullName!;

    private int currentGroup;
    private GuideGroup? next;
    private bool isWelcomed;

    private static bool IsInFight => GlobalConstData.BwtweenBattleStatus(BattleEnum.StartBattle, BattleEnum.GameFinish);

    public override void DefaultListener()
    {
        RegListener(MyGlobalEventType.EnterHome, _ => isWelcomed = false);
        base.DefaultListener();
        SwitchListener(true);
        DebugCostomControl.AddFunction("重置所有新手引导", static _ => GuideGroupDictionary.GetParamList().ForEach(static group => SetState(group.id, 0)));
        DebugCostomControl.AddFunction("重置单个新手引导", static group => SetState(TypedText.ReadRow(group, GuideGroupDictionary.Contain), 0));
    }

    public override void InitAfterLogin()
    {
        currentGroup = 0;
        next = null;
        isWelcomed = false;
    }

    /// <summary>Starts a guide if its conditions are met. Also returns true if the guide has to wait for a window or another guide.</summary>
    public bool TryOpen(int group)
    {
        if (!GuideGroupDictionary.Contain(group) || GuideGroupDictionary.GetParam(group) is not { } guide || !IsDue(guide))
            return false;
        if (currentGroup <= 0 && next is null)
            OpenGroup(guide);
        return true;
    }

    /// <summary>The id of the running guide; less than 1 if there is none.</summary>
    public int GetCurrentGuide() => currentGroup;

    /// <summary>Ends the running guide and marks it as seen. To be called when the player has followed or dismissed it.</summary>
    public void FinshGuide()
    {
        if (currentGroup > 0)
            SetState(currentGroup, Seen);
        End();
    }

    /// <summary>Ends the running guide, because the player skips it.</summary>
    public void JumpGuide()
    {
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityComplete, ActivityType.GuideJump, $"{currentGroup}");
        FinshGuide();
    }

    /// <summary>Called when the window of the guide has opened.</summary>
    internal void Begin()
    {
        if (next is not { } begun)
            return;
        currentGroup = begun.id;
        next = null;
        isWelcomed |= begun.id != Preparation;
        SetState(begun.id, GetState(begun.id) + 1);
        if (begun.id == RaisedShip)
            PlayerShipControl.I.SetCurSelectShip(0);
    }

    /// <summary>Ends the running guide without marking it as seen, because the player hasn't reacted to it. It is shown again another time.</summary>
    /// <param name="isNoticed">False if the player was busy with something else and hasn't seen the guide.</param>
    internal void Postpone(bool isNoticed)
    {
        if (currentGroup > 0 && !isNoticed)
            SetState(currentGroup, GetState(currentGroup) - 1);
        isWelcomed = false;
        End();
    }

    private static int GetState(int group) => PlayDataControl.I.GetData(StateKey + group);

    private static void SetState(int group, int state) => PlayDataControl.I.SetData(StateKey + group, state);

    // A player who has already done what a guide shows doesn't need that guide.
    private static bool IsKnown(int group)
    {
        if (GetState(group) == Seen)
            return true;
        return GuideGroupDictionary.GetParam(group) is { } guide && Array.Exists(guide.Done, static counter => PlayDataControl.I.GetData(counter) > 0);
    }

    private static bool IsLit(GuideGroup guide)
        => guide.RedDot == RedDotType.None || RedDotCtr.I.Check(guide.RedDot, guide.RedDotID > 0 ? new RDT_Args_ID(guide.RedDotID) : null);

    private bool IsDue(GuideGroup guide)
        => RiRodiDoruRadudu.Instance.OpenGuide
            && !IsKnown(guide.id)
            && (guide.id == Preparation || !isWelcomed)
            && (guide.MissionID <= 0 || (int)PlayDataManager.Instance.GetMissionFinishState(guide.MissionID) >= guide.MissionState)
            && (guide.CurMission <= 0 || HomeDataCenter.CurMission?.id == guide.CurMission)
            && (guide.PreGroupID <= 0 || IsKnown(guide.PreGroupID))
            && DetermineInterpreter.Interpreter(guide.determines, all: true, ship: null)
            && IsLit(guide);

    private void OpenGroup(GuideGroup guide)
    {
        var place = GuideConfigDictionary.GetParam(guide.startID)?.NeedTopUIName;
        if (place == Missions || place == Shop)
        {
            next = guide;
            PopUpManager.Instance.RegistPopUpPages(PopUpEnum.Guide, () => TakeTurn(guide), () => next = null, first: false);
        }
        else if (place != GuideUI.Battle)
        {
            Show(guide);
        }
        else if (IsInFight)
        {
            StageCommonControler.ChangeTimeScale(BattleScale, SecondsToSlow);
            GlobalConstData.battleGuideShowing = true;
            Show(guide);
        }
    }

    private void End()
    {
        next = null;
        var ended = currentGroup;
        currentGroup = NoneRuns;
        if (ended <= 0)
            return;
        if (IsInFight)
        {
            StageCommonControler.ChangeTimeScale(StageCommonControler.FullScale, SecondsToSpeed);
            GlobalConstData.battleGuideShowing = false;
        }
        else
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_GuideOver, ended);
        }
    }

    // The guide has waited in the queue of windows, and may no longer be due.
    private void TakeTurn(GuideGroup guide)
    {
        if (!IsDue(guide))
            return;
        if (guide.JumpUI != UIEnum.None)
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, guide.JumpUI);
        Show(guide);
    }

    private void Show(GuideGroup guide)
    {
        next = guide;
        FerroxEntry.GetModule<UIModule>().Ask<GuideUI>(() => next = null, guide.startID);
    }
}
