namespace Ferrox;

/// <summary>Calls code that has no component of its own, every frame or fixed step, and hosts the routines of anybody. A call that fails is logged and holds up no other.</summary>
public sealed class UpdateManager : Component
{
    private const int HighestId = int.MaxValue - 2;

    /// <summary>Stops all calls, forced ones too.</summary>
    public bool isPause;

    private readonly Dictionary<int, UpdateRegistration> registrations = [];
    private readonly Dictionary<int, UpdateData> updateDataById = [];
    private readonly List<UpdateRegistration> forceHandles = [];
    private readonly List<UpdateRegistration> handles = [];
    private readonly List<UpdateRegistration> fixedHandles = [];
    private readonly Dictionary<UpdateHandle, int> registrationCounts = [];
    private readonly HashSet<UpdateHandle> handlesToRemove = [];
    private readonly HashSet<UpdateHandle> fixedHandlesToRemove = [];
    private int lastHandleId;

    public static UpdateManager Instance => PersistentComponent<UpdateManager>.Instance;

    /// <summary>Called every frame, whatever the time scale, until it is removed by the id or by itself.</summary>
    public static int AddHandle(UpdateHandle handle) => Instance.Add(Instance.handles, handle);

    /// <summary>As <see cref="AddHandle"/>, before all of those.</summary>
    public static int AddForceHandle(UpdateHandle handle) => Instance.Add(Instance.forceHandles, handle);

    /// <summary>Called every 0.02 s of scaled time.</summary>
    public static int AddFixedHandle(UpdateHandle handle) => Instance.Add(Instance.fixedHandles, handle);

    /// <summary>Takes one registration of the callback away from the next frame on, and one for fixed steps; asking twice in a frame takes no more.</summary>
    public static void RemoveHandle(UpdateHandle handle)
    {
        var manager = Instance;
        if (!manager.registrationCounts.ContainsKey(handle))
            return;
        manager.handlesToRemove.Add(handle);
        manager.fixedHandlesToRemove.Add(handle);
    }

    /// <summary>Takes exactly that registration away from the next frame on.</summary>
    public static void RemoveHandleById(int id) => Instance.Remove(Instance.registrations.GetValueOrDefault(id));

    public static void AddUpdateData(int id, string actionName, string handleName)
    {
        if (!Instance.updateDataById.TryAdd(id, new UpdateData(actionName, handleName)))
            CLog.Error("重复添加：" + id);
    }

    /// <summary>Makes one call as a frame does.</summary>
    internal static void Call(UpdateHandle handle)
    {
        try
        {
            handle();
        }
        catch (Exception failure)
        {
            FailureLog.Add(failure, $"{FailureLog.ClassOf(handle)}, which is called every frame");
        }
    }

    // Whatever the game still registers while it is left goes too.
    protected override void OnCreated() => GameLife.Own(SceneObject);

    protected override void OnFrame()
    {
        if (isPause)
            return;
        ApplyRemovals();
        Call(forceHandles);
        Call(handles);
    }

    protected override void OnFixedStep()
    {
        if (!isPause)
            Call(fixedHandles);
    }

    private static void Call(List<UpdateRegistration> list)
    {
        // Those added by the calls wait for the next pass.
        var end = list.Count;
        for (var i = 0; i < end; i++)
            Call(list[i].Handle);
    }

    private static void DropRemoved(List<UpdateRegistration> list) => list.RemoveAll(static one => one.IsRemoved);

    // Callbacks only now, when it is known which of their registrations went by their ids.
    private void ApplyRemovals()
    {
        RemoveFirstOfEach(handlesToRemove, handles);
        RemoveFirstOfEach(handlesToRemove, forceHandles);
        RemoveFirstOfEach(fixedHandlesToRemove, fixedHandles);
        handlesToRemove.Clear();
        fixedHandlesToRemove.Clear();
        DropRemoved(forceHandles);
        DropRemoved(handles);
        DropRemoved(fixedHandles);
    }

    private void RemoveFirstOfEach(HashSet<UpdateHandle> wanted, List<UpdateRegistration> list)
    {
        for (var i = 0; i < list.Count && wanted.Count > 0; i++)
            if (!list[i].IsRemoved && wanted.Remove(list[i].Handle))
                Remove(list[i]);
    }

    private int Add(List<UpdateRegistration> list, UpdateHandle handle)
    {
        var added = new UpdateRegistration(NextHandleId(), handle);
        registrations.Add(added.Id, added);
        registrationCounts[handle] = registrationCounts.GetValueOrDefault(handle) + 1;
        list.Add(added);
        return added.Id;
    }

    private void Remove(UpdateRegistration? registration)
    {
        if (registration is null)
            return;
        registration.IsRemoved = true;
        registrations.Remove(registration.Id);
        if (--registrationCounts[registration.Handle] == 0)
            registrationCounts.Remove(registration.Handle);
        updateDataById.Remove(registration.Id);
    }

    private int NextHandleId()
    {
        var id = lastHandleId + 1;
        while (registrations.ContainsKey(id))
            id++;
        lastHandleId = id > HighestId ? 0 : id;
        return id;
    }
}
