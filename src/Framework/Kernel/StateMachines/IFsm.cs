namespace Ferrox;

/// <summary>A state machine for an owner of type T. It has at most one state of each class.</summary>
public interface IFsm<T> where T : class
{
    string Name { get; }

    string FullName { get; }

    T Owner { get; }

    int FsmStateCount { get; }

    bool IsRunning { get; }

    bool IsDestroyed { get; }

    FsmState<T>? CurrentState { get; }

    /// <summary>Scaled seconds since the current state was entered.</summary>
    float CurrentStateTime { get; }

    void Start<TState>() where TState : FsmState<T>;

    void Start(Type stateType);

    bool HasState<TState>() where TState : FsmState<T>;

    bool HasState(Type stateType);

    TState? GetState<TState>() where TState : FsmState<T>;

    FsmState<T>? GetState(Type stateType);

    /// <summary>Passes the event to the current state, which handles it before this call returns.</summary>
    void FireEvent(object? sender, int eventId);

    void FireEvent(object? sender, int eventId, object? userData);

    bool HasData(string name);

    Variable? GetData(string name);

    TData? GetData<TData>(string name) where TData : Variable;

    void SetData<TData>(string name, TData data) where TData : Variable;

    /// <returns>Whether there was a value with this name.</returns>
    bool RemoveData(string name);
}
