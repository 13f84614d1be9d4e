namespace Pavik.LocalService.Tests;

/// <summary>A clock that stands still until a test sets it.</summary>
internal sealed class StoppedClock(DateTimeOffset time) : TimeProvider
{
    public DateTimeOffset Now { get; set; } = time;

    public override DateTimeOffset GetUtcNow() => Now;
}
