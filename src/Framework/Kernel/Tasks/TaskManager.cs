namespace Ferrox;

/// <summary>Runs tasks of one kind on agents. The manager outlives scenes, but when the player leaves the game, all unfinished tasks are dropped.</summary>
public abstract class TaskManager<TManager, TTask> : Component
    where TManager : TaskManager<TManager, TTask>, new()
    where TTask : TaskBase
{
    /// <summary>The manager. After a shutdown, the next access creates a new one.</summary>
    public static TManager Instance => PersistentComponent<TManager>.AliveInstance;

    public int TotalAgentCount => Pool.TotalAgentCount;

    public int FreeAgentCount => Pool.FreeAgentCount;

    public int WorkingAgentCount => Pool.WorkingAgentCount;

    public int WaitingTaskCount => Pool.WaitingTaskCount;

    protected TaskPool<TTask> Pool { get; } = new();

    /// <summary>Drops all tasks without calling their callbacks, and destroys the manager.</summary>
    public void Shutdown()
    {
        Pool.Shutdown();
        SceneObject.Destroy();
    }

    protected override void OnCreated() => GameLifetime.DestroyAtEnd(SceneObject);

    protected override void OnFrame() => Pool.Update(Time.Delta, Time.UnscaledDelta);

    protected override void OnDestroyed() => Pool.Shutdown();
}
