namespace Ferrox;

/// <summary>Answers an event that was fired at a state machine while the subscribing state is current.</summary>
public delegate void FsmEventHandler<T>(IFsm<T> fsm, object? sender, object? userData) where T : class;
