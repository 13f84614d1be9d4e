using System.Diagnostics.CodeAnalysis;

namespace Pavik.Engine;

/// <summary>The one test for "is it still there", for references that may be null or destroyed.</summary>
public static class Liveness
{
    public static bool IsAlive([NotNullWhen(true)] this EngineObject? target) => target is { IsDestroyed: false };
}
