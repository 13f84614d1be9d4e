namespace Pavik.LocalService.Tests;

/// <summary>Always shows the same time.</summary>
internal sealed class StoppedClock(DateTimeOffset time) : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => time;
}
