namespace Ferrox;

/// <summary>A reusable worker of a task pool.</summary>
public interface ITaskAgent<T> where T : TaskBase
{
    /// <summary>Seconds of scaled time without a task; the pool counts them.</summary>
    float FreeWaitTimes { get; set; }

    /// <summary>The task given last; the pool asks only while the agent works.</summary>
    T? Task { get; }

    /// <summary>Once, when the agent joins a pool.</summary>
    void Initialize();

    StartTaskStatus Start(T task);

    /// <summary>Every frame while the agent works; seconds, scaled and unscaled.</summary>
    void Update(float elapsed, float realElapsed);

    /// <summary>Lets go of the task, which may have ended or been taken away, and gets ready for another.</summary>
    void Reset();

    /// <summary>The pool drops the agent for good.</summary>
    void Shutdown();
}
