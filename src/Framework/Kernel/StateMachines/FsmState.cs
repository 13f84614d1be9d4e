namespace Ferrox;

/// <summary>A state of a state machine. The machine calls its methods, and the state itself decides when to change to another state.</summary>
public abstract class FsmState<T> where T : class
{
    private readonly Dictionary<int, FsmEventHandler<T>?> eventHandlers = [];

    /// <summary>Called once, when the state machine is created.</summary>
    protected internal virtual void OnInit(IFsm<T> fsm) { }

    protected internal virtual void OnEnter(IFsm<T> fsm) { }

    protected internal virtual void OnUpdate(IFsm<T> fsm, float elapsed, float realElapsed) { }

    protected internal virtual void OnLeave(IFsm<T> fsm, bool isShutdown) { }

    protected internal virtual void OnDestroy(IFsm<T> fsm) => eventHandlers.Clear();

    internal void OnEvent(IFsm<T> fsm, object? sender, int eventId, object? userData)
        => eventHandlers.GetValueOrDefault(eventId)?.Invoke(fsm, sender, userData);

    protected void SubscribeEvent(int eventId, FsmEventHandler<T> handler)
        => eventHandlers[eventId] = eventHandlers.GetValueOrDefault(eventId) + RequireHandler(handler);

    protected void UnsubscribeEvent(int eventId, FsmEventHandler<T> handler)
    {
        RequireHandler(handler);
        if (eventHandlers.TryGetValue(eventId, out var subscribed))
            eventHandlers[eventId] = subscribed - handler;
    }

    /// <summary>Changes the state immediately: the machine leaves this state and enters the other one before the call returns.</summary>
    protected void ChangeState<TState>(IFsm<T> fsm) where TState : FsmState<T> => ChangeState(fsm, typeof(TState));

    protected void ChangeState(IFsm<T> fsm, Type stateType)
        => ((Fsm<T>)(fsm ?? throw new FerroxException("FSM is invalid."))).ChangeState(stateType);

    private static FsmEventHandler<T> RequireHandler(FsmEventHandler<T> handler) => handler ?? throw new FerroxException("Event handler is invalid.");
}
