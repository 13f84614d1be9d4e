namespace Ferrox;

/// <summary>What becomes of a new sound while others play.</summary>
public enum AudioCompositeType
{
    /// <summary>They play together.</summary>
    Parallel = 1,

    /// <summary>It waits for its turn.</summary>
    Sequence = 2,

    /// <summary>It takes the place of the other.</summary>
    Single = 3,
}
