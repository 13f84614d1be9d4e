namespace Proj_pavik;

/// <summary>The state of a task or goal. Goals, and tasks with a timer, are saved with these numbers.</summary>
public enum TaskState
{
    Unreached = 0,

    /// <summary>The task is completed, and its reward can be taken.</summary>
    Reached = 1,

    Claimed = 2,

    /// <summary>The timer of the task is running.</summary>
    Running = 3,
}
