/*
 * Tracks a component's life as bits, so that ComponentLifecycle skips steps already done.
 */
namespace Pavik.Engine;

[Flags]
internal enum ComponentState : byte
{
    None = 0,
    Enabled = 1,
    Created = 2,
    Running = 4,
    Started = 8,
    StartQueued = 16,
    Registered = 32,
}
