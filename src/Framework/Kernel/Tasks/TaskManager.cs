namespace Ferrox;

/// <summary>Runs tasks of one kind on agents, from an object of its own that outlives scenes; what is not done when the game is left is dropped.</summary>
public abstract class TaskManager<TManager, TTask> : Component
    where TManager : TaskManager<TManager, TTask>, new()
    where TTask : TaskBase
{
    /// <summary>After a shutdown the next use makes a new one.</summary>
    public static TManager Instance => PersistentComponent<TManager>.Living;

    public int TotalAgentCount => Pool.TotalAgentCount;

    public int FreeAgentCount => Pool.FreeAgentCount;

    public int WorkingAgentCount => Pool.WorkingAgentCount;

    public int WaitingTaskCount => Pool.WaitingTaskCount;

    protected TaskPool<TTask> Pool { get; } = new();

    /// <summary>Drops all tasks without a word to anybody, and the manager with them.</summary>
    public void Shutdown()
    {
        Pool.Shutdown();
        SceneObject.Destroy();
    }

    protected override void OnCreated() => GameLife.Own(SceneObject);

    protected override void OnFrame() => Pool.Update(Time.Delta, Time.UnscaledDelta);

    protected override void OnDestroyed() => Pool.Shutdown();
}
