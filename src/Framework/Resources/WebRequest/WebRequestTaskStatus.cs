namespace Ferrox.WebRequest;

/// <summary>How far a request has come.</summary>
public enum WebRequestTaskStatus : byte
{
    Todo,
    Doing,
    Done,
    Error,
}
