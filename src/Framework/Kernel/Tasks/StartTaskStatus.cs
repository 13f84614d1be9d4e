namespace Ferrox;

/// <summary>What an agent answers when it is given a task.</summary>
public enum StartTaskStatus : byte
{
    /// <summary>The task has ended at once.</summary>
    Done,

    /// <summary>The task now runs on the agent.</summary>
    CanResume,

    /// <summary>The agent cannot take the task now; it keeps waiting.</summary>
    HasToWait,

    /// <summary>The task could not be started and is dropped.</summary>
    UnknownError,
}
