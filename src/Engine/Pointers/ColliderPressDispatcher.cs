namespace Pavik.Engine;

/// <summary>Tells objects of the scene when their colliders are pressed, released and clicked, even if a part of the interface lies in front of them.</summary>
internal sealed class ColliderPressDispatcher
{
    private readonly List<PointerEvent> activePresses = [];

    public void HandleTouch(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
            StartPress(touch);
        else if (touch.HasEnded)
            EndPress(touch);
    }

    private void StartPress(Touch touch)
    {
        var (hit, camera) = FindFrontmostCollider(touch.Position);
        if (hit is null)
            return;

        // If the first tap of a double tap has closed a window, the second one must not press what was behind it.
        var clickTarget = EventKinds.Click.FindHandler(InterfaceHitTest.FindFrontmost(touch.Position));
        if (Runtime.Current.PointerSystem.DoubleTapFilter.IsAccidentalSecondTap(clickTarget, touch.Position))
            return;
        var pointer = new PointerEvent
        {
            FingerId = touch.FingerId,
            Position = touch.Position,
            PressPosition = touch.Position,
            PressedObject = hit,
            HitObject = hit,
            Camera = camera,
        };
        activePresses.Add(pointer);
        EventKinds.Down.Notify(hit, pointer);
    }

    private void EndPress(Touch touch)
    {
        var index = activePresses.FindIndex(one => one.FingerId == touch.FingerId);
        if (index < 0)
            return;
        var pointer = activePresses[index];
        activePresses.RemoveAt(index);
        pointer.Delta = touch.Delta;
        pointer.Position = touch.Position;
        pointer.HitObject = FindFrontmostCollider(touch.Position).Hit;
        EventKinds.Up.Notify(pointer.PressedObject, pointer);
        if (touch.Phase == TouchPhase.Ended && pointer.HitObject == pointer.PressedObject)
            EventKinds.Click.Notify(pointer.PressedObject, pointer);
    }

    private static (SceneObject? Hit, Camera? Camera) FindFrontmostCollider(Vector2 point)
    {
        var cameras = Camera.All;
        for (var i = cameras.Count - 1; i >= 0; i--)
        {
            var (origin, direction) = cameras[i].ScreenToRay(point);
            // If the object also has a graphic, its collider only gives the graphic its shape, and the interface handles the press.
            if (Contacts.PickCollider(origin, direction, out _, cameras[i].Far, cameras[i].LayerMask) is { } collider
                && collider.GetComponent<Graphic>() is null)
                return (collider.SceneObject, cameras[i]);
        }

        return default;
    }
}
