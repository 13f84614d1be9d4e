using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>How a battle is won, lost or left, and then settled.</content>
public abstract partial class ModelBaseControl<T>
{
    private const int HomeWithSaveLoadType = 1;
    private const float LeaveDelaySeconds = 1;
    private const float ResultDelaySeconds = 1;

    // How many of each item this win has already added to the player's rewards.
    private readonly Dictionary<int, int> addedItemCounts = [];

    // Whether the battle is already won or lost. The game ignores any win or defeat after the first one.
    private bool isResultDecided;
    private bool isResultDue;

    /// <summary>Shows the rewards of a win when the ship has left. Modes with another window call <see cref="ReportPassToStatistics"/> instead.</summary>
    protected virtual void ShowPassResult()
    {
        ReportPassToStatistics();
        ShowResult<WinUI>(TempDataManager.Instance.GetMyTempPackages(), StageId);
    }

    /// <summary>After a defeat, pays for the part that was won. Modes with other rewards, or none, call <see cref="ReportFailToStatistics"/> instead.</summary>
    protected virtual void ShowFailResult()
    {
        ReportFailToStatistics();
        var rewards = TempDataManager.Instance;
        rewards.AddTempPackages(ItemDropManager.Instance.CalSettlementItem(GetProgress()), keepPending: false);
        rewards.MergePackages();
        ShowResult<DefeatUI>(rewards.GetMyTempPackages());
    }

    /// <summary>
    /// Returns the rewards of the win so far.
    /// The game calls this when the last enemy is gone, and again before the result, to add what the ship has picked up in between.
    /// </summary>
    private protected virtual IEnumerable<UserItemData> CalculateRewards() => ItemDropManager.Instance.CalSettlementItem(1);

    /// <summary>Called when the last enemy is gone, long before the result is shown: counts the win for progress, quests and leaderboards.</summary>
    private protected virtual void RecordPass() { }

    /// <summary>Called when the player leaves the battle. A battle that is already won stays won.</summary>
    protected virtual void OnModel_InitiateQuit(object?[]? args)
    {
        FerroxEntry.PauseGame(pause: false, setTimeScale: true);
        if (StageDataManager.BattleResult > 0)
        {
            AddNewRewards(keepPending: true);
            ReportPassToStatistics();
        }
        else
        {
            ReportFailToStatistics();
        }

        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 0);
    }

    /// <summary>Called when everything is settled: ends the mode, and takes the player home.</summary>
    protected virtual void EndModel(int settleArgument)
    {
        MsgDispatcher.SendMessage(StartKey, 0);
        LoadingControl.Instance.StartNormalLoading(HomeWithSaveLoadType);
    }

    private protected static void ReportPassToStatistics()
    {
        GameStatistics.ReportGameStates(ReportCheckPointState.GameComplete, StageId, 0);
        GameStatistics.ReportEndMode();
    }

    private protected void ReportFailToStatistics()
    {
        GameStatistics.ReportGameStates(ReportCheckPointState.GameFail, StageId, WaveIndex + 1);
        GameStatistics.ReportEndMode();
    }

    /// <summary>Opens the last window of the battle, which has to send "OnModel_Settle" when it closes. If it cannot open, the game sends that event.</summary>
    private protected static void ShowResult<TWindow>(params object?[] arguments) where TWindow : BaseUI, new()
    {
        // If the windows of the battle stayed open, the score and the health bar of the boss would be visible behind the result.
        TryCloseAllBattleUI();
        UiModule.ShowOrCallBack<TWindow>(static () => MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1), arguments);
    }

    /// <summary>Multiplies the gold by <see cref="ItemDropManager.GoldFactor"/>, for rewards that do not come from the stage.</summary>
    private protected static IEnumerable<UserItemData> ApplyGoldFactor(IEnumerable<UserItemData> rewards)
        => rewards.Select(static item => item.ID == Currency.Gold ? new UserItemData(item.ID, ItemDropManager.ApplyGoldFactor(item.Num)) : item);

    /// <summary>Counts a win and saves it as soon as it is certain, because the player may close the program before the result is shown.</summary>
    private protected void SettlePass()
    {
        if (isResultDecided)
            return;
        isResultDecided = true;
        isResultDue = true;
        StageDataManager.BattleResult = 1;
        AddNewRewards(keepPending: false);
        RecordPass();
        StartRoutine(SaveNextFrame());
    }

    /// <summary>Saves the game, so that nothing is lost if the program ends before the result is shown.</summary>
    private protected static IEnumerator SaveNextFrame()
    {
        // Begins in the next frame, because the caller has already filled the present frame with work.
        yield return null;
        yield return CloudSaveManager.Instance.SaveInSteps();
    }

    private void OnModel_Fail(object?[]? args)
    {
        if (isResultDecided || !GlobalConstData.BwtweenBattleStatus(BattleEnum.ReadyBattle, BattleEnum.GameFinish))
            return;
        isResultDecided = true;
        StageDataManager.BattleResult = 0;
        GlobalConstData.ForceSetBattleStatus(BattleEnum.GameFinish);
        ShowFailResult();
        StartRoutine(SaveNextFrame());
    }

    // Adds the rewards of the win to those that the player will get, but only what is new since the last call.
    private void AddNewRewards(bool keepPending)
    {
        // Plain loops instead of LINQ: a win comes in the middle of the fight, and LINQ would first have to be compiled there.
        var counts = new Dictionary<int, int>();
        foreach (var reward in CalculateRewards())
            counts[reward.ID] = counts.GetValueOrDefault(reward.ID) + reward.Num;

        var news = new List<UserItemData>();
        foreach (var (item, count) in counts)
        {
            var before = addedItemCounts.GetValueOrDefault(item);
            if (count <= before)
                continue;
            addedItemCounts[item] = count;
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
        StartRoutine(RunPassSequence());
    }

    private IEnumerator RunPassSequence()
    {
        GlobalConstData.SetBattleStatus(BattleEnum.GameFinish);
        yield return Wait.Seconds(LeaveDelaySeconds);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Pass_Player);
        yield return Wait.Seconds(ResultDelaySeconds);
        AddNewRewards(keepPending: true);
        ShowPassResult();
        yield return SaveNextFrame();
    }

    private void OnModel_Settle(object?[]? args)
    {
        // Stops everything that is still running, so that nothing of the battle happens on the home screen.
        StopRoutines();
        if (GlobalConstData.IsPause)
            FerroxEntry.PauseGame(pause: false, setTimeScale: true);
        var way = new ItemWayInfo(StageConstData.RewardSource, StageId);
        GlobalConstData.SetBattleStatus(BattleEnum.Settle);
        TryCloseAllBattleUI();
        StageDataManager.ClearBattleData();
        TempDataManager.Instance.ObtainMyTempPackage(way);
        EndModel(args.Read<int>(0, MyGlobalEventType.OnModel_Settle));
    }
}
