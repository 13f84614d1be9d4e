namespace Ferrox;

/// <summary>The state of one task of a pool at the time of the call.</summary>
public readonly record struct TaskInfo(int SerialId, int Priority, TaskStatus Status, string? Description);
