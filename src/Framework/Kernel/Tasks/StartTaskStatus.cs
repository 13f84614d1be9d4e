namespace Ferrox;

/// <summary>The possible results when an agent starts a task.</summary>
public enum StartTaskStatus : byte
{
    /// <summary>The task has ended at once.</summary>
    Done,

    /// <summary>The task now runs on the agent.</summary>
    CanResume,

    /// <summary>The agent cannot take the task now, so the task keeps waiting.</summary>
    HasToWait,

    /// <summary>The task could not be started and is dropped.</summary>
    UnknownError,
}
