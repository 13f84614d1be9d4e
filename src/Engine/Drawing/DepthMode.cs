namespace Pavik.Engine;

/// <summary>How a draw uses the depth buffer, which is filled by the meshes of 3D models.</summary>
public enum DepthMode : byte
{
    /// <summary>Drawn over everything that was drawn before.</summary>
    None,

    /// <summary>Hidden behind meshes, and hides nothing itself, as light does.</summary>
    TestOnly,

    /// <summary>Hidden behind meshes, and hides what is behind it as well, whatever is drawn first.</summary>
    TestAndWrite,
}
