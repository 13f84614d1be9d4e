namespace Ferrox;

/// <summary>Where a sound is heard from.</summary>
public enum AudioMode
{
    /// <summary>The sound belongs to the interface.</summary>
    A2D = 1,

    /// <summary>The sound comes from a position in the scene.</summary>
    A3D = 2,
}
