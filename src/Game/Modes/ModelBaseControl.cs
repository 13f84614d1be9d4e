using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The base of all battle modes. It runs a battle: the waves, the death and return of the player's ship, and the end.</summary>
/// <remarks>A mode does nothing until its start event comes with the number 1. With another number, the event ends the mode.</remarks>
public abstract partial class ModelBaseControl<T> : IBattleMode where T : ModelBaseControl<T>, new()
{
    private protected const int FirstStageId = 1001;

    private readonly Dictionary<string, MsgDispatcher.EventHandler> eventListeners = [];
    private readonly List<Routine> routines = [];
    private bool isListening;

    public static T I => PerGame<T>.Instance;

    public virtual bool ActiveUpdate { get; set; }

    /// <summary>Whether the clock of the battle runs. It stops while the ship is destroyed, because the ship may come back.</summary>
    protected virtual bool IsTimeRunning => StageConstData.CheckPlayerAbleControl() && StageDataManager.RuntimePlayer is { shipAlive: ShipAliveEnum.Alive };

    /// <summary>The event that starts and ends a battle of this mode. By default, it is named after the class: "TideStart" for TideControl.</summary>
    public string StartKey { get; protected set; } = typeof(T).Name.Replace("Control", "Start");

    public virtual int[] ShipActionIds => [];

    private protected static UIModule UiModule => FerroxEntry.GetModule<UIModule>();

    private protected static BattleModeRules Rules => StageConstData.Rules;

    private protected static StageDataManager StageDataManager => StageDataManager.Instance;

    /// <summary>Whether the player has won the first mission. From then on, the ship may play by itself.</summary>
    private protected static bool IsFirstMissionPassed => PlayDataManager.Instance.CheckPassWithUnlock(FirstStageId, showMessage: false);

    private protected static int StageId => StageConstData.C_Stage?.id ?? 0;

    /// <summary>Closes all windows that belong to the battle, and stops the waves.</summary>
    public static void TryCloseAllBattleUI()
    {
        I.StopWaves();
        EasyFunction.TryCloseView<BattlePlayerStateUI>();
        EasyFunction.TryCloseView<BattleWarningUI>();
        EasyFunction.TryCloseView<BuffShowUI>();
        EasyFunction.TryCloseView<BossHPUI>();
        if (Rules.WindowType is { } window)
            UiModule.CloseForName(window.Name);
    }

    public virtual void PrepareBattle(Mission? mission) { }

    public virtual void OnShipEvent(EventEnum happened) { }

    public virtual void OnInit()
    {
        eventListeners.Clear();
        MsgDispatcher.AddEventListener(StartKey, OnStartKey);
        DefaultListener();
    }

    /// <summary>Registers the events that the mode listens to while it is active.</summary>
    public virtual void DefaultListener()
    {
        RegListener(MyGlobalEventType.OnModel_LittleWaveFinish, OnModel_LittleWaveFinish);
        RegListener(MyGlobalEventType.OnModel_Pass, OnModel_Pass);
        RegListener(MyGlobalEventType.OnModel_Fail, OnModel_Fail);
        RegListener(MyGlobalEventType.OnModel_Settle, OnModel_Settle);
        RegListener(MyGlobalEventType.OnPlayer_Revive, OnPlayer_Revive);
        RegListener(MyGlobalEventType.OnEnemy_Die, OnEnemy_Die);
        RegListener(MyGlobalEventType.OnPlayer_Die, OnPlayer_Die);
        RegListener(MyGlobalEventType.OnModel_InitiateQuit, OnModel_InitiateQuit);
    }

    /// <param name="flag">1 switches the listeners on, any other number switches them off.</param>
    public virtual void SwitchListener(int flag)
    {
        var on = flag == 1;
        if (on && isListening)
            return;
        foreach (var (eventName, handler) in eventListeners)
        {
            if (on)
                MsgDispatcher.AddEventListener(eventName, handler);
            else
                MsgDispatcher.RemoveEventListener(eventName, handler);
        }

        isListening = on;
    }

    public virtual void Updata(float elapsed, float realElapsed)
    {
        if (!ActiveUpdate)
            return;
        if (IsTimeRunning)
            UpdateBattleTime(elapsed);
        if (StageConstData.ShowMultiKill && StageConstData.MultiKillCount != 0)
            UpdateMultiKill(elapsed);
    }

    public virtual void OnDispose()
    {
        MsgDispatcher.RemoveEventListener(StartKey, OnStartKey);
        SwitchListener(0);
    }

    /// <summary>Registers a handler for an event, unless the event already has one.</summary>
    protected void RegListener(string eventName, MsgDispatcher.EventHandler handler) => eventListeners.TryAdd(eventName, handler);

    /// <summary>Starts a routine that is stopped at the end of the battle, if it has not ended by then.</summary>
    private protected Routine StartRoutine(IEnumerator steps)
    {
        routines.RemoveAll(static routine => routine.IsDone);
        var started = UpdateManager.Instance.StartRoutine(steps);
        routines.Add(started);
        return started;
    }

    private static void UpdateMultiKill(float elapsed)
    {
        StageConstData.MultiKillTimer -= elapsed;
        if (StageConstData.MultiKillTimer <= 0)
            MultiKillEffectControl.I.CheckTimeOut();
        else
            MultiKillEffectControl.I.TryShowMultiKillEffect(StageConstData.MultiKillScore);
    }

    private void OnStartKey(object?[]? args)
    {
        var flag = args.Read<int>(0, StartKey);
        SwitchListener(flag);
        ActiveUpdate = flag == 1;
        if (ActiveUpdate)
            InitModel();
    }

    private void UpdateBattleTime(float elapsed)
    {
        StageConstData.StartTime += elapsed;
        if (!StageConstData.ShowDead || StageConstData.DeadTime <= 0)
            return;
        StageConstData.DeadTime -= elapsed;
        if (StageConstData.DeadTime > 0)
            return;
        StageConstData.EndWave = true;
        OnDeadTimeOver();
    }

    private void StopRoutines()
    {
        routines.ForEach(static routine => routine.Stop());
        routines.Clear();
    }
}
