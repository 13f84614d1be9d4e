using System.Runtime.CompilerServices;

namespace Ferrox;

/// <summary>Knows the last thing that was asked for on behalf of a target, for answers that come in any order.</summary>
internal static class LatestRequest
{
    private static readonly ConditionalWeakTable<EngineObject, object> Latest = [];

    /// <returns>Whether the target is still there and nothing was asked for since.</returns>
    public static Func<bool> Begin(EngineObject target)
    {
        var request = new object();
        Latest.AddOrUpdate(target, request);
        return () => target.IsAlive() && Latest.TryGetValue(target, out var latest) && latest == request;
    }
}
