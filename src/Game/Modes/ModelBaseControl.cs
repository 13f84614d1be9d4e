using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The base of all battle modes: waves, the player's death and return, and the end of the battle.</summary>
/// <remarks>A mode rests until its start event comes with 1, and rests again when that comes with another number.</remarks>
public abstract partial class ModelBaseControl<T> : IBattleMode where T : ModelBaseControl<T>, new()
{
    private protected const int FirstStage = 1001;

    private readonly Dictionary<string, MsgDispatcher.EventHandler> eventListeners = [];
    private readonly List<Routine> routines = [];
    private bool isListening;

    public static T I => PerGame<T>.Instance;

    public virtual bool ActiveUpdate { get; set; }

    /// <summary>Whether the battle's clock goes on. It waits for a fallen ship, which may come back.</summary>
    protected virtual bool IsTimeRunning => StageConstData.CheckPlayerAbleControl() && StageDataManager.RuntimePlayer is { shipAlive: ShipAliveEnum.Alive };

    /// <summary>"TideStart" for a TideControl, unless the constructor says otherwise.</summary>
    public string StartKey { get; protected set; } = typeof(T).Name.Replace("Control", "Start");

    public virtual int[] ShipEffects => [];

    private protected static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private protected static BattleModeRules Rules => StageConstData.Rules;

    private protected static StageDataManager Player => StageDataManager.Instance;

    /// <summary>From then on the ship may play by itself.</summary>
    private protected static bool IsFirstMissionPassed => PlayDataManager.Instance.CheckPassWithUnlock(FirstStage, showMessage: false);

    private protected static int StageId => StageConstData.C_Stage?.id ?? 0;

    /// <summary>Also stops the waves.</summary>
    public static void TryCloseAllBattleUI()
    {
        I.StopWaves();
        EasyFunction.TryCloseView<BattlePlayerStateUI>();
        EasyFunction.TryCloseView<BattleWarningUI>();
        EasyFunction.TryCloseView<BuffShowUI>();
        EasyFunction.TryCloseView<BossHPUI>();
        if (Rules.Window is { } window)
            Windows.CloseForName(window.Name);
    }

    public virtual void MakeReady(Mission? mission) { }

    public virtual void HearShip(EventEnum happened) { }

    public virtual void OnInit()
    {
        eventListeners.Clear();
        MsgDispatcher.AddEventListener(StartKey, OnStartKey);
        DefaultListener();
    }

    /// <summary>The place to register what the mode hears while it runs.</summary>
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

    /// <param name="flag">1 for on.</param>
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
            CountTime(elapsed);
        if (StageConstData.ShowMultiKill && StageConstData.MultiKillCount != 0)
            CountKills(elapsed);
    }

    public virtual void OnDispose()
    {
        MsgDispatcher.RemoveEventListener(StartKey, OnStartKey);
        SwitchListener(0);
    }

    /// <summary>The first handler for a name stays.</summary>
    protected void RegListener(string eventName, MsgDispatcher.EventHandler handler) => eventListeners.TryAdd(eventName, handler);

    /// <summary>Runs steps that end with the battle at the latest.</summary>
    private protected Routine Run(IEnumerator steps)
    {
        routines.RemoveAll(static routine => routine.IsDone);
        var started = UpdateManager.Instance.StartRoutine(steps);
        routines.Add(started);
        return started;
    }

    private static void CountKills(float elapsed)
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

    private void CountTime(float elapsed)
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
