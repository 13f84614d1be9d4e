namespace Ferrox;

/// <summary>The states of a task in a pool.</summary>
public enum TaskStatus : byte
{
    Todo,
    Doing,
    Done,
}
