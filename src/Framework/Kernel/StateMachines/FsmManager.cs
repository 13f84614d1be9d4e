/*
 * Owns the state machines and finds them by a full name made of the owner's type and an optional
 * name. CreateFsm builds and registers a machine, Update passes the frame times to each one in the
 * order of creation, and DestroyFsm or Shutdown ends them. The overloads without a name use the
 * empty one.
 */
namespace Ferrox;

/// <inheritdoc cref="IFsmManager"/>
public sealed class FsmManager : FerroxModule, IFsmManager
{
    // The state machines by their full names, in the order of their creation.
    private readonly OrderedDictionary<string, FsmBase> fsms = [];

    public override int Priority => ModulePriority.FsmPriority;

    public int Count => fsms.Count;

    public override void Init(object[] args) => FinishInit();

    public override void Start() { }

    public override void Update(float elapsed, float realElapsed)
    {
        // Not a foreach, because a state may create or destroy state machines. A new one is updated in the same frame.
        for (var i = 0; i < fsms.Count; i++)
            UpdateFsm(fsms.GetAt(i).Value, elapsed, realElapsed);
    }

    public override void Shutdown()
    {
        // Works on a copy of the list, so a state that creates or destroys machines while it is
        // shut down does not disturb the loop.
        foreach (var fsm in GetAllFsms())
            fsm.Shutdown();
        fsms.Clear();
        IsInitialized = false;
    }

    public bool HasFsm<T>() where T : class => HasFsm<T>("");

    public bool HasFsm<T>(string name) where T : class => fsms.ContainsKey(FullName<T>(name));

    public IFsm<T>? GetFsm<T>() where T : class => GetFsm<T>("");

    public IFsm<T>? GetFsm<T>(string name) where T : class => (IFsm<T>?)fsms.GetValueOrDefault(FullName<T>(name));

    public FsmBase[] GetAllFsms() => [.. fsms.Values];

    public IFsm<T> CreateFsm<T>(T owner, List<FsmState<T>> states) where T : class => CreateFsm("", owner, states);

    public IFsm<T> CreateFsm<T>(string name, T owner, List<FsmState<T>> states) where T : class
    {
        var fullName = FullName<T>(name);
        if (fsms.ContainsKey(fullName))
            throw new FerroxException($"Already exist FSM '{fullName}'.");
        // The constructor runs OnInit of the states, so at that time the manager does not find the
        // new machine yet.
        var fsm = new Fsm<T>(name, owner, states);
        fsms.Add(fullName, fsm);
        return fsm;
    }

    public bool DestroyFsm<T>() where T : class => DestroyFsm<T>("");

    public bool DestroyFsm<T>(string name) where T : class
    {
        // Removed before its shutdown, so its states no longer find the machine here when they are
        // left and destroyed.
        if (!fsms.Remove(FullName<T>(name), out var fsm))
            return false;
        fsm.Shutdown();
        return true;
    }

    /// <summary>
    /// Goes by T and the name, not by the reference.
    /// </summary>
    public bool DestroyFsm<T>(IFsm<T> fsm) where T : class => DestroyFsm<T>((fsm ?? throw new FerroxException("FSM is invalid.")).Name);

    // A machine whose state throws must not stop the other machines.
    private static void UpdateFsm(FsmBase fsm, float elapsed, float realElapsed)
    {
        try
        {
            fsm.Update(elapsed, realElapsed);
        }
        catch (Exception failure)
        {
            // The state's name is read after the failure, so if OnEnter threw during a change, the
            // log names the new state.
            FailureLog.Add(failure, $"{fsm.CurrentStateName} of {fsm.FullName}");
        }
    }

    private static string FullName<T>(string name) => Utility.Text.GetFullName(typeof(T), name);
}
