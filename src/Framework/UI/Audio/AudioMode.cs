namespace Ferrox;

/// <summary>Where a sound comes from.</summary>
public enum AudioMode
{
    /// <summary>The interface.</summary>
    A2D = 1,

    /// <summary>A place in the scene.</summary>
    A3D = 2,
}
