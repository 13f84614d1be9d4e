namespace Pavik.Engine;

/// <summary>What a pointer did, as told to the objects that handle it. Positions run from the screen's lower left.</summary>
public sealed class PointerEvent
{
    /// <summary>The number of the finger, counted from 1; 0 for the mouse.</summary>
    public int FingerId { get; internal set; }

    public Vector2 Position { get; internal set; }

    /// <summary>How far the pointer has moved since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>How far the wheel was turned; upwards is positive.</summary>
    public float WheelDelta { get; internal set; }

    /// <summary>The object that took the press.</summary>
    public SceneObject? PressedObject { get; internal set; }

    /// <summary>The object that is being dragged.</summary>
    public SceneObject? DraggedObject { get; internal set; }

    /// <summary>The frontmost object under the pointer.</summary>
    public SceneObject? HitObject { get; internal set; }

    /// <summary>The camera that sees the pressed object; null on an overlay.</summary>
    public Camera? Camera { get; internal set; }
}
