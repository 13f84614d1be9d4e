namespace Ferrox;

/// <summary>A reusable worker of a task pool.</summary>
public interface ITaskAgent<T> where T : TaskBase
{
    /// <summary>How long the agent has had no task, in scaled seconds. The pool counts this.</summary>
    float FreeWaitTimes { get; set; }

    /// <summary>The agent's task. The pool only reads it while the agent is working.</summary>
    T? Task { get; }

    /// <summary>Called once, when the agent is added to a pool.</summary>
    void Initialize();

    StartTaskStatus Start(T task);

    /// <summary>Called in each frame while the agent is working, with the frame's time in scaled and in real seconds.</summary>
    void Update(float elapsed, float realElapsed);

    /// <summary>Called when the task has ended or was removed. The agent has to forget it and get ready for the next one.</summary>
    void Reset();

    /// <summary>Called when the pool removes the agent.</summary>
    void Shutdown();
}
