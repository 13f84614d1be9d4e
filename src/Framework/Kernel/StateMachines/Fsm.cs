/*
 * Runs one state machine for its owner, with at most one current state. The constructor registers
 * and initialises the states, Start enters the first one, and from then on Update drives the
 * current state, which can move the machine on through ChangeState. Events and updates reach only
 * the current state, while the named data is shared by all states until Shutdown clears it.
 */
namespace Ferrox;

/// <inheritdoc cref="IFsm{T}"/>
public sealed class Fsm<T> : FsmBase, IFsm<T> where T : class
{
    // States by class, in the order in which they were given.
    private readonly OrderedDictionary<Type, FsmState<T>> states = [];
    private readonly Dictionary<string, Variable> data = [];
    private float currentStateTime;
    private bool isDestroyed;

    internal Fsm(string? name, T owner, List<FsmState<T>> states)
        : base(name)
    {
        Owner = owner ?? throw new FerroxException("FSM owner is invalid.");
        if (states is not { Count: > 0 })
            throw new FerroxException("FSM states is invalid.");
        // OnInit runs inside this loop, so a state can already find itself and the states before
        // it in the list, but not those after it.
        foreach (var state in states)
        {
            if (state is null)
                throw new FerroxException("FSM states is invalid.");
            // The exact class is the key, so one machine cannot hold two states of the same class,
            // and a lookup by a base class finds nothing.
            if (!this.states.TryAdd(state.GetType(), state))
                throw new FerroxException($"FSM '{FullName}' state '{state.GetType().FullName}' is already exist.");
            state.OnInit(this);
        }
    }

    public T Owner { get; }

    public FsmState<T>? CurrentState { get; private set; }

    public override Type OwnerType => typeof(T);

    public override int FsmStateCount => states.Count;

    public override bool IsRunning => CurrentState is not null;

    public override bool IsDestroyed => isDestroyed;

    public override string? CurrentStateName => CurrentState?.GetType().FullName;

    public override float CurrentStateTime => currentStateTime;

    public void Start<TState>() where TState : FsmState<T> => Start(typeof(TState));

    public void Start(Type stateType)
    {
        if (IsRunning)
            throw new FerroxException("FSM is running, can not start again.");
        // After Shutdown the table of states is empty, so an attempt to start again ends in this
        // exception.
        EnterState(GetState(stateType) ?? throw new FerroxException($"FSM '{FullName}' can not start state '{stateType.FullName}' which is not exist."));
    }

    public bool HasState<TState>() where TState : FsmState<T> => HasState(typeof(TState));

    public bool HasState(Type stateType) => states.ContainsKey(stateType);

    public TState? GetState<TState>() where TState : FsmState<T> => (TState?)GetState(typeof(TState));

    public FsmState<T>? GetState(Type stateType) => states.GetValueOrDefault(stateType);

    public void FireEvent(object? sender, int eventId) => FireEvent(sender, eventId, null);

    public void FireEvent(object? sender, int eventId, object? userData) => RequiredCurrentState.OnEvent(this, sender, eventId, userData);

    public bool HasData(string name) => data.ContainsKey(RequireDataName(name));

    public Variable? GetData(string name) => data.GetValueOrDefault(RequireDataName(name));

    /// <summary>
    /// Null if the name is unknown; a value of a class that does not fit makes the cast throw.
    /// </summary>
    public TData? GetData<TData>(string name) where TData : Variable => (TData?)GetData(name);

    public void SetData<TData>(string name, TData data) where TData : Variable => this.data[RequireDataName(name)] = data;

    public bool RemoveData(string name) => data.Remove(RequireDataName(name));

    internal void ChangeState(Type stateType)
    {
        var left = RequiredCurrentState;
        // The lookup comes before OnLeave, so that an unknown class throws while the old state is
        // still current and has not been left.
        var entered = GetState(stateType) ?? throw new FerroxException($"FSM '{FullName}' can not change state to '{stateType.FullName}' which is not exist.");
        left.OnLeave(this, false);
        EnterState(entered);
    }

    internal override void Update(float elapsed, float realElapsed)
    {
        if (CurrentState is null)
            return;
        // Added before OnUpdate, so a state entered at 0 and updated with 0.02 reads 0.02 in its
        // first update.
        currentStateTime += elapsed;
        CurrentState.OnUpdate(this, elapsed, realElapsed);
    }

    internal override void Shutdown()
    {
        CurrentState?.OnLeave(this, true);
        // Reset before the OnDestroy calls, which therefore see a machine that no longer runs but
        // still has its data.
        CurrentState = null;
        currentStateTime = 0;
        foreach (var state in states.Values)
            state.OnDestroy(this);
        states.Clear();
        data.Clear();
        isDestroyed = true;
    }

    private FsmState<T> RequiredCurrentState => CurrentState ?? throw new FerroxException("Current state is invalid.");

    private static string RequireDataName(string name) => string.IsNullOrEmpty(name) ? throw new FerroxException("Data name is invalid.") : name;

    private void EnterState(FsmState<T> state)
    {
        // Both fields are set before OnEnter, so the new state may call ChangeState from there.
        currentStateTime = 0;
        CurrentState = state;
        state.OnEnter(this);
    }
}
