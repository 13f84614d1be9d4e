using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>How a battle is won, lost or left, and then settled.</content>
public abstract partial class ModelBaseControl<T>
{
    private const int HomeWithSave = 1;
    private const float SecondsToLeave = 1;
    private const float SecondsToResult = 1;

    // What the win has brought so far, by item.
    private readonly Dictionary<int, int> paid = [];

    // A battle has one end, whatever else happens in it.
    private bool isDecided;
    private bool isResultDue;

    /// <summary>The battle is won and the ship has left; what it has brought waits to be taken. A mode with another window calls <see cref="ReportPass"/> in place of the base.</summary>
    protected virtual void ShowPassResult()
    {
        ReportPass();
        ShowResult<WinUI>(TempDataManager.Instance.GetMyTempPackages(), StageId);
    }

    /// <summary>The battle is lost, which pays for the part that was won. Other modes call <see cref="ReportFail"/>.</summary>
    protected virtual void ShowFailResult()
    {
        ReportFail();
        var rewards = TempDataManager.Instance;
        rewards.AddTempPackages(ItemDropManager.Instance.CalSettlementItem(GetProgress()), keepPending: false);
        rewards.MergePackages();
        ShowResult<DefeatUI>(rewards.GetMyTempPackages());
    }

    /// <summary>What the win has brought by now. It is asked for with the last enemy and again before the result: what was picked up in between comes on top.</summary>
    private protected virtual IEnumerable<UserItemData> CountRewards() => ItemDropManager.Instance.CalSettlementItem(1);

    /// <summary>The battle is won, and counts: for progress, quests and leaderboards. It comes with the last enemy, long before the result.</summary>
    private protected virtual void NotePass() { }

    /// <summary>The player leaves the battle. What is won already stays his.</summary>
    protected virtual void OnModel_InitiateQuit(object?[]? args)
    {
        FerroxEntry.PauseGame(pause: false, setTimeScale: true);
        if (StageDataManager.BattleResult > 0)
        {
            Pay(keepPending: true);
            ReportPass();
        }
        else
        {
            ReportFail();
        }

        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 0);
    }

    /// <summary>All is settled: the mode rests, and the player goes home.</summary>
    protected virtual void EndModel(int settleArgument)
    {
        MsgDispatcher.SendMessage(StartKey, 0);
        LoadingControl.Instance.StartNormalLoading(HomeWithSave);
    }

    private protected static void ReportPass()
    {
        GameStatistics.ReportGameStates(ReportCheckPointState.GameComplete, StageId, 0);
        GameStatistics.ReportEndMode();
    }

    private protected void ReportFail()
    {
        GameStatistics.ReportGameStates(ReportCheckPointState.GameFail, StageId, WaveIndex + 1);
        GameStatistics.ReportEndMode();
    }

    /// <summary>Opens the window that ends the battle: it has to send "OnModel_Settle" when it closes. If it cannot open, the battle is settled at once.</summary>
    private protected static void ShowResult<TWindow>(params object?[] arguments) where TWindow : BaseUI, new()
    {
        // The fight's numbers would be seen through it.
        TryCloseAllBattleUI();
        Windows.Ask<TWindow>(static () => MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1), arguments);
    }

    /// <summary>For rewards that are not those of the stage: their gold grows as much.</summary>
    private protected static IEnumerable<UserItemData> RaiseGold(IEnumerable<UserItemData> rewards)
        => rewards.Select(static item => item.ID == Currency.Gold ? new UserItemData(item.ID, ItemDropManager.RaiseGold(item.Num)) : item);

    /// <summary>Makes sure of a win as soon as nothing can change it, and saves: the program may end before the result is seen.</summary>
    private protected void SettlePass()
    {
        if (isDecided)
            return;
        (isDecided, isResultDue) = (true, true);
        StageDataManager.BattleResult = 1;
        Pay(keepPending: false);
        NotePass();
        Run(SaveSoon());
    }

    /// <summary>Keeps what the battle has brought, whatever ends the program from now on.</summary>
    private protected static IEnumerator SaveSoon()
    {
        // What has brought it fills this frame.
        yield return null;
        yield return CloudSaveManager.Instance.SaveInSteps();
    }

    private void OnModel_Fail(object?[]? args)
    {
        if (isDecided || !GlobalConstData.BwtweenBattleStatus(BattleEnum.ReadyBattle, BattleEnum.GameFinish))
            return;
        isDecided = true;
        StageDataManager.BattleResult = 0;
        GlobalConstData.ForceSetBattleStatus(BattleEnum.GameFinish);
        ShowFailResult();
        Run(SaveSoon());
    }

    // Only what is new since the last time.
    private void Pay(bool keepPending)
    {
        // Plain loops: a win comes in the middle of the fight, and queries would first have to be compiled there.
        var counts = new Dictionary<int, int>();
        foreach (var reward in CountRewards())
            counts[reward.ID] = counts.GetValueOrDefault(reward.ID) + reward.Num;

        var news = new List<UserItemData>();
        foreach (var (item, count) in counts)
        {
            var before = paid.GetValueOrDefault(item);
            if (count <= before)
                continue;
            paid[item] = count;
            news.Add(new UserItemData(item, count - before));
        }

        if (keepPending && news.Count == 0)
            return;
        TempDataManager.Instance.AddTempPackages(news, keepPending);
        TempDataManager.Instance.MergePackages();
    }

    private void OnModel_Pass(object?[]? args)
    {
        SettlePass();
        if (!isResultDue)
            return;
        isResultDue = false;
        Run(Pass());
    }

    private IEnumerator Pass()
    {
        GlobalConstData.SetBattleStatus(BattleEnum.GameFinish);
        yield return Wait.Seconds(SecondsToLeave);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Pass_Player);
        yield return Wait.Seconds(SecondsToResult);
        Pay(keepPending: true);
        ShowPassResult();
        yield return SaveSoon();
    }

    private void OnModel_Settle(object?[]? args)
    {
        // Nothing that was on its way comes to an end over the home screen.
        StopRoutines();
        if (GlobalConstData.IsPause)
            FerroxEntry.PauseGame(pause: false, setTimeScale: true);
        var way = new ItemWayInfo(StageConstData.RewardWay, StageId);
        GlobalConstData.SetBattleStatus(BattleEnum.Settle);
        TryCloseAllBattleUI();
        Player.ClearBattleData();
        TempDataManager.Instance.ObtainMyTempPackage(way);
        EndModel(args.Read<int>(0, MyGlobalEventType.OnModel_Settle));
    }
}
