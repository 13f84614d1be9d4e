using System.Diagnostics.CodeAnalysis;

namespace Pavik.Engine;

/// <summary>Tests whether an object still exists. The reference may be null, or the object may have been destroyed.</summary>
public static class EngineObjectExtensions
{
    public static bool IsAlive([NotNullWhen(true)] this EngineObject? target) => target is { IsDestroyed: false };
}
