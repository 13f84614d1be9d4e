/*
 * Pairs the start of a touch with its end by finger. Press stores a pointer event only if
 * FindFront gives an object; Release takes that event out again, updates it and passes the same
 * instance to Up and Click. Touches that neither begin nor are over change nothing.
 */
namespace Pavik.Engine;

/// <summary>Tells objects of the scene when their colliders are pressed, released and clicked; the interface in front does not matter.</summary>
internal sealed class ColliderPresses
{
    private readonly List<PointerEvent> pressed = [];

    public void Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
            Press(touch);
        else if (touch.IsOver)
            Release(touch);
    }

    private void Press(Touch touch)
    {
        var (hit, camera) = FindFront(touch.Position);
        if (hit is null)
            return;
        var pointer = new PointerEvent
        {
            Finger = touch.Finger, Position = touch.Position, PressPosition = touch.Position, Pressed = hit, Hit = hit, Camera = camera,
        };
        pressed.Add(pointer);
        EventKinds.Down.Tell(hit, pointer);
    }

    private void Release(Touch touch)
    {
        var index = pressed.FindIndex(one => one.Finger == touch.Finger);
        if (index < 0)
            return;
        var pointer = pressed[index];
        // Removed before the handlers run, so they cannot meet this press in the list.
        pressed.RemoveAt(index);
        pointer.Delta = touch.Delta;
        pointer.Position = touch.Position;
        pointer.Hit = FindFront(touch.Position).Hit;
        EventKinds.Up.Tell(pointer.Pressed, pointer);
        // A touch that is over in another phase than Ended gets Up but no Click.
        if (touch.Phase == TouchPhase.Ended && pointer.Hit == pointer.Pressed)
            EventKinds.Click.Tell(pointer.Pressed, pointer);
    }

    private static (SceneObject? Hit, Camera? Camera) FindFront(Vector2 point) => default;
}
