namespace Ferrox;

/// <summary>One task of a pool at the moment of asking.</summary>
public readonly record struct TaskInfo(int SerialId, int Priority, TaskStatus Status, string? Description);
