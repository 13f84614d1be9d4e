using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Leads somebody new to one thing at a time: knows which guides are due, and which the player has seen.</summary>
public sealed class GuideControl : RichControlBase<GuideControl>
{
    private const string StateKey = "GuideGroupState_";

    // Below that, how often it has begun and the game has ended with it: whoever never stays to its end is not asked for ever.
    private const int Seen = 3;
    private const int NoneRuns = -1;

    // Belongs to the way from one mission to the next, however many guides there were.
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

    public override void InitAfterLogin() => (currentGroup, next, isWelcomed) = (0, null, false);

    /// <summary>Begins that guide if it is due; true also when it has to wait, for its turn or for another one.</summary>
    public bool TryOpen(int group)
    {
        if (!GuideGroupDictionary.Contain(group) || GuideGroupDictionary.GetParam(group) is not { } guide || !IsDue(guide))
            return false;
        if (currentGroup <= 0 && next is null)
            OpenGroup(guide);
        return true;
    }

    /// <summary>The guide that runs; below 1 for none.</summary>
    public int GetCurrentGuide() => currentGroup;

    /// <summary>The guide that runs was followed or pressed away. Only now it counts as seen.</summary>
    public void FinshGuide()
    {
        if (currentGroup > 0)
            SetState(currentGroup, Seen);
        End();
    }

    /// <summary>The player can do without the guide that runs.</summary>
    public void JumpGuide()
    {
        GameStatistics.ReportActivityEvents(ReportActivityEvent.ActivityComplete, ActivityType.GuideJump, $"{currentGroup}");
        FinshGuide();
    }

    /// <summary>The window of the guide is there.</summary>
    internal void Begin()
    {
        if (next is not { } begun)
            return;
        (currentGroup, next) = (begun.id, null);
        isWelcomed |= begun.id != Preparation;
        SetState(begun.id, GetState(begun.id) + 1);
        if (begun.id == RaisedShip)
            PlayerShipControl.I.SetCurSelectShip(0);
    }

    /// <summary>Nobody has answered the guide, so it comes another time.</summary>
    /// <param name="isNoticed">Off, the player was busy elsewhere and has seen nothing of it.</param>
    internal void Postpone(bool isNoticed)
    {
        if (currentGroup > 0 && !isNoticed)
            SetState(currentGroup, GetState(currentGroup) - 1);
        isWelcomed = false;
        End();
    }

    private static int GetState(int group) => PlayDataControl.I.GetData(StateKey + group);

    private static void SetState(int group, int state) => PlayDataControl.I.SetData(StateKey + group, state);

    // What somebody has done without it, he need not be shown any more.
    private static bool IsKnown(int group)
        => GetState(group) == Seen || GuideGroupDictionary.GetParam(group) is { } guide && Array.Exists(guide.Done, static counter => PlayDataControl.I.GetData(counter) > 0);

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

    // Much may have happened while it waited.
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
