namespace Ferrox;

/// <summary>Calls code that has no component of its own, every frame or fixed step, and hosts the routines of anybody.</summary>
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
    private readonly List<UpdateHandle> handlesToRemove = [];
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
        if (!manager.handlesToRemove.Contains(handle) && manager.registrations.Values.Any(one => one.Handle == handle))
            manager.handlesToRemove.Add(handle);
    }

    /// <summary>Takes exactly that registration away from the next frame on.</summary>
    public static void RemoveHandleById(int id) => Instance.Remove(Instance.registrations.GetValueOrDefault(id));

    public static void AddUpdateData(int id, string actionName, string handleName)
    {
        if (!Instance.updateDataById.TryAdd(id, new UpdateData(actionName, handleName)))
            CLog.Error("重复添加：" + id);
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
            list[i].Handle();
    }

    private static void DropRemoved(List<UpdateRegistration> list) => list.RemoveAll(static one => one.IsRemoved);

    private static UpdateRegistration? Find(List<UpdateRegistration> list, UpdateHandle handle)
        => list.Find(one => !one.IsRemoved && one.Handle == handle);

    // Callbacks only now, when it is known which of their registrations went by their ids.
    private void ApplyRemovals()
    {
        foreach (var handle in handlesToRemove)
        {
            Remove(Find(handles, handle) ?? Find(forceHandles, handle));
            Remove(Find(fixedHandles, handle));
        }

        handlesToRemove.Clear();
        DropRemoved(forceHandles);
        DropRemoved(handles);
        DropRemoved(fixedHandles);
    }

    private int Add(List<UpdateRegistration> list, UpdateHandle handle)
    {
        var added = new UpdateRegistration(NextHandleId(), handle);
        registrations.Add(added.Id, added);
        list.Add(added);
        return added.Id;
    }

    private void Remove(UpdateRegistration? registration)
    {
        if (registration is null)
            return;
        registration.IsRemoved = true;
        registrations.Remove(registration.Id);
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
