using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <content>How a battle is won, lost or left, and then settled.</content>
public abstract partial class ModelBaseControl<T>
{
    private const int HomeWithSave = 1;
    private const float SecondsToLeave = 1;
    private const float SecondsToResult = 1;

    // A battle has one end, whatever else happens in it.
    private bool isDecided;

    /// <summary>The battle is won and the ship has left. A mode that pays in its own way calls <see cref="ReportPass"/> in place of the base.</summary>
    protected virtual void ShowPassResult()
    {
        ReportPass();
        ShowResult<WinUI>(TakeRewards(1), StageId);
    }

    /// <summary>The battle is lost, which pays for the part that was won. Other modes call <see cref="ReportFail"/>.</summary>
    protected virtual void ShowFailResult()
    {
        ReportFail();
        ShowResult<DefeatUI>(TakeRewards(GetProgress()));
    }

    /// <summary>The player leaves a battle that is not decided.</summary>
    protected virtual void OnModel_InitiateQuit(object?[]? args)
    {
        FerroxEntry.PauseGame(pause: false, setTimeScale: true);
        ReportFail();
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

    /// <summary>Opens the window that ends the battle. Without one the battle is settled at once.</summary>
    private protected static void ShowResult<TWindow>(params object?[] arguments) where TWindow : BaseUI, new()
    {
        // The fight's numbers would be seen through it.
        TryCloseAllBattleUI();
        Windows.Ask<TWindow>(static () => MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1), arguments);
    }

    // What the mission's row lists, or that part of it.
    private static List<UserTempPackage> TakeRewards(float share)
    {
        var rewards = TempDataManager.Instance;
        rewards.AddTempPackages(ItemDropManager.Instance.CalSettlementItem(share), keepPending: false);
        rewards.MergePackages();
        return rewards.GetMyTempPackages();
    }

    // However long the result stands there, and whatever ends the program meanwhile: the next start pays what waits.
    private static IEnumerator KeepResult()
    {
        // The rewards and the window fill this frame.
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
        Run(KeepResult());
    }

    private void OnModel_Pass(object?[]? args)
    {
        if (isDecided)
            return;
        isDecided = true;
        Run(Pass());
    }

    private IEnumerator Pass()
    {
        StageDataManager.BattleResult = 1;
        GlobalConstData.SetBattleStatus(BattleEnum.GameFinish);
        yield return Wait.Seconds(SecondsToLeave);
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Pass_Player);
        yield return Wait.Seconds(SecondsToResult);
        ShowPassResult();
        yield return KeepResult();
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
