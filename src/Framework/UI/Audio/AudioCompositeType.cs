namespace Ferrox;

/// <summary>What happens to a new sound while others are playing.</summary>
public enum AudioCompositeType
{
    /// <summary>All sounds play at the same time.</summary>
    Parallel = 1,

    /// <summary>The new sound waits until the others have ended.</summary>
    Sequence = 2,

    /// <summary>The new sound replaces the other one.</summary>
    Single = 3,
}
