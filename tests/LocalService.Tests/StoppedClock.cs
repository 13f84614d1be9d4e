namespace Pavik.LocalService.Tests;

/// <summary>Stands until the test sets it.</summary>
internal sealed class StoppedClock(DateTimeOffset time) : TimeProvider
{
    public DateTimeOffset Now { get; set; } = time;

    public override DateTimeOffset GetUtcNow() => Now;
}
