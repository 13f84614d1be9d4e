/*
 * Bit flags that ComponentType collects by looking up the method named "On" plus the member's
 * name, so member and method must be renamed together.
 */
namespace Pavik.Engine;

/// <summary>The engine calls that a component class overrides.</summary>
[Flags]
internal enum ComponentCalls
{
    None = 0,
    Created = 1 << 0,
    Enabled = 1 << 1,
    Started = 1 << 2,
    Frame = 1 << 3,
    LateFrame = 1 << 4,
    FixedStep = 1 << 5,
    Disabled = 1 << 6,
    Destroyed = 1 << 7,
    TriggerEnter = 1 << 8,
    SolidEnter = 1 << 9,
    RectResized = 1 << 10,
    Gui = 1 << 11,
    FocusChanged = 1 << 12,
    PauseChanged = 1 << 13,
    Quitting = 1 << 14,
}
