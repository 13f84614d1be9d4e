using System.Runtime.CompilerServices;

namespace Ferrox;

/// <summary>Remembers the latest request for each target. If several loads for a target end in another order, only the latest one counts.</summary>
internal static class LatestRequest
{
    private static readonly ConditionalWeakTable<EngineObject, object> LatestRequests = [];

    /// <returns>A function that tells whether the target still exists, and this is still the latest request for it.</returns>
    public static Func<bool> Begin(EngineObject target)
    {
        var request = new object();
        LatestRequests.AddOrUpdate(target, request);
        return () => target.IsAlive() && LatestRequests.TryGetValue(target, out var latest) && latest == request;
    }
}
