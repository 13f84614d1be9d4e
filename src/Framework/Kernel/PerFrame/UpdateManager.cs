namespace Ferrox;

/// <summary>
/// Calls code that has no component of its own, every frame or every fixed step, and runs routines for such code.
/// A callback that throws is logged and does not stop the others.
/// </summary>
public sealed class UpdateManager : Component
{
    private const int MaxId = int.MaxValue - 2;

    /// <summary>While this is set, no callbacks are called, not even forced ones.</summary>
    public bool isPause;

    private readonly Dictionary<int, UpdateRegistration> registrationsById = [];
    private readonly Dictionary<int, UpdateData> updateDataById = [];
    private readonly List<UpdateRegistration> forcedRegistrations = [];
    private readonly List<UpdateRegistration> frameRegistrations = [];
    private readonly List<UpdateRegistration> fixedStepRegistrations = [];
    private readonly Dictionary<UpdateHandle, int> registrationCounts = [];
    private readonly HashSet<UpdateHandle> handlesToRemove = [];
    private readonly HashSet<UpdateHandle> fixedHandlesToRemove = [];
    private int lastHandleId;

    public static UpdateManager Instance => PersistentComponent<UpdateManager>.Instance;

    /// <summary>Adds a callback for every frame, whatever the time scale. It can be removed with the returned id, or with the callback itself.</summary>
    public static int AddHandle(UpdateHandle handle) => Instance.Add(Instance.frameRegistrations, handle);

    /// <summary>As <see cref="AddHandle"/>, but called before all callbacks that were added with that method.</summary>
    public static int AddForceHandle(UpdateHandle handle) => Instance.Add(Instance.forcedRegistrations, handle);

    /// <summary>Adds a callback for every 0.02 seconds of scaled time.</summary>
    public static int AddFixedHandle(UpdateHandle handle) => Instance.Add(Instance.fixedStepRegistrations, handle);

    /// <summary>
    /// Removes the callback from the next frame on. If it was added several times, only one registration for frames
    /// and one for fixed steps are removed, even if this is called twice in a frame.
    /// </summary>
    public static void RemoveHandle(UpdateHandle handle)
    {
        var manager = Instance;
        if (!manager.registrationCounts.ContainsKey(handle))
            return;
        manager.handlesToRemove.Add(handle);
        manager.fixedHandlesToRemove.Add(handle);
    }

    /// <summary>Removes the callback that was added with this id, from the next frame on.</summary>
    public static void RemoveHandleById(int id) => Instance.Remove(Instance.registrationsById.GetValueOrDefault(id));

    public static void AddUpdateData(int id, string actionName, string handleName)
    {
        if (!Instance.updateDataById.TryAdd(id, new UpdateData(actionName, handleName)))
            CLog.Error("重复添加：" + id);
    }

    /// <summary>Calls one callback in the same way as a frame does, and logs an exception.</summary>
    internal static void Call(UpdateHandle handle)
    {
        try
        {
            handle();
        }
        catch (Exception failure)
        {
            FailureLog.Add(failure, $"{FailureLog.GetClassName(handle)}, which is called every frame");
        }
    }

    // This object is destroyed at the end of the game, so that even callbacks which are added during the shutdown are not called in the next game.
    protected override void OnCreated() => GameLifetime.DestroyAtEnd(SceneObject);

    protected override void OnFrame()
    {
        if (isPause)
            return;
        ApplyRemovals();
        Call(forcedRegistrations);
        Call(frameRegistrations);
    }

    protected override void OnFixedStep()
    {
        if (!isPause)
            Call(fixedStepRegistrations);
    }

    private static void Call(List<UpdateRegistration> list)
    {
        // Callbacks that are added during these calls are not called before the next time.
        var end = list.Count;
        for (var i = 0; i < end; i++)
            Call(list[i].Handle);
    }

    private static void PurgeRemovedRegistrations(List<UpdateRegistration> list) => list.RemoveAll(static one => one.IsRemoved);

    // RemoveHandle only notes the callback, and its registration is chosen here.
    // By now it is known which registrations were removed by their ids, and these are skipped.
    private void ApplyRemovals()
    {
        RemoveFirstOfEach(handlesToRemove, frameRegistrations);
        RemoveFirstOfEach(handlesToRemove, forcedRegistrations);
        RemoveFirstOfEach(fixedHandlesToRemove, fixedStepRegistrations);
        handlesToRemove.Clear();
        fixedHandlesToRemove.Clear();
        PurgeRemovedRegistrations(forcedRegistrations);
        PurgeRemovedRegistrations(frameRegistrations);
        PurgeRemovedRegistrations(fixedStepRegistrations);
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
        registrationsById.Add(added.Id, added);
        registrationCounts[handle] = registrationCounts.GetValueOrDefault(handle) + 1;
        list.Add(added);
        return added.Id;
    }

    private void Remove(UpdateRegistration? registration)
    {
        if (registration is null)
            return;
        registration.IsRemoved = true;
        registrationsById.Remove(registration.Id);
        var remaining = registrationCounts[registration.Handle] - 1;
        if (remaining == 0)
            registrationCounts.Remove(registration.Handle);
        else
            registrationCounts[registration.Handle] = remaining;
        updateDataById.Remove(registration.Id);
    }

    private int NextHandleId()
    {
        var id = lastHandleId + 1;
        while (registrationsById.ContainsKey(id))
            id++;
        lastHandleId = id > MaxId ? 0 : id;
        return id;
    }
}
