namespace Ferrox;

/// <summary>Creates, finds and destroys state machines. For each type of owner there can be several, which differ by their names.</summary>
public interface IFsmManager
{
    int Count { get; }

    bool HasFsm<T>() where T : class;

    bool HasFsm<T>(string name) where T : class;

    IFsm<T>? GetFsm<T>() where T : class;

    IFsm<T>? GetFsm<T>(string name) where T : class;

    FsmBase[] GetAllFsms();

    IFsm<T> CreateFsm<T>(T owner, List<FsmState<T>> states) where T : class;

    IFsm<T> CreateFsm<T>(string name, T owner, List<FsmState<T>> states) where T : class;

    /// <returns>Whether there was such a state machine.</returns>
    bool DestroyFsm<T>() where T : class;

    bool DestroyFsm<T>(string name) where T : class;

    bool DestroyFsm<T>(IFsm<T> fsm) where T : class;
}
