namespace Ferrox;

/// <summary>How far a task of a pool has come.</summary>
public enum TaskStatus : byte
{
    Todo,
    Doing,
    Done,
}
