namespace Pavik.Engine;

/// <summary>How a draw minds what the meshes of 3D models hide.</summary>
public enum DepthUse : byte
{
    /// <summary>Drawn over everything before it.</summary>
    None,

    /// <summary>Hidden behind meshes, and hides nothing itself, as light does.</summary>
    Hidden,

    /// <summary>Hides what is behind it as well, whatever is drawn first.</summary>
    Hides,
}
