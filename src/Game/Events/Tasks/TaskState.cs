namespace Proj_pavik;

/// <summary>How far a task or a goal is. Goals and tasks with a timer are saved by these numbers.</summary>
public enum TaskState
{
    Open = 0,

    /// <summary>It waits to be taken.</summary>
    Reached = 1,

    Taken = 2,

    /// <summary>Its timer runs.</summary>
    Running = 3,
}
