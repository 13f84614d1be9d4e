namespace Ferrox;

/// <summary>Called when an event is sent to a state machine, as long as the state with this handler is current.</summary>
public delegate void FsmEventHandler<T>(IFsm<T> fsm, object? sender, object? userData) where T : class;
