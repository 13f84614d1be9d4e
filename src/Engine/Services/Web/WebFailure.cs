namespace Pavik.Engine;

/// <summary>Why a request has no good answer.</summary>
public enum WebFailure
{
    None = 0,

    /// <summary>No whole answer came: no connection, no time left, or aborted.</summary>
    Network = 1,

    /// <summary>The other side answered with an error code.</summary>
    Http = 2,
}
