namespace Pavik.Engine;

/// <summary>Finds which control each finger holds and which one the wheel moves. This depends on where the controls were after the last pass.</summary>
internal sealed class GuiPointers
{
    private const float DragThreshold = 20;

    private readonly List<GuiPress> presses = [];

    public GuiScrollView? WheelTarget { get; private set; }

    /// <summary>How far the wheel was turned in this frame; upwards is positive.</summary>
    public float WheelDelta { get; private set; }

    /// <summary>Updates the presses and the wheel; to be called before each pass.</summary>
    public void Update(InputState input, GuiTree tree)
    {
        foreach (var touch in input.Touches)
            UpdatePress(touch, tree);
        WheelDelta = input.WheelDelta;
        WheelTarget = WheelDelta == 0 ? null : FindWheelTarget(tree.FindFrontmost(input.HoverPosition));
    }

    /// <summary>The press that began on this control, up to its release.</summary>
    public GuiPress? FindPress(GuiNode node)
    {
        foreach (var press in presses)
            if (press.Node == node)
                return press;
        return null;
    }

    /// <summary>The point of the screen at which this container or anything in it is being pressed.</summary>
    public Vector2? GetPressedPoint(GuiContainer container)
    {
        foreach (var press in presses)
            for (var at = press.Node; at is not null; at = at.Parent)
                if (at == container)
                    return press.Position;
        return null;
    }

    /// <summary>Forgets presses that are over or whose control is gone; to be called after each pass.</summary>
    public void ReleaseEndedPresses(int pass)
    {
        foreach (var press in presses)
            if (press.HasEnded || press.Node?.LastDrawnPass != pass)
                press.Node = null;
    }

    private void UpdatePress(Touch touch, GuiTree tree)
    {
        var press = GetOrAddPress(touch.FingerId);
        var front = tree.FindFrontmost(touch.Position);
        press.Phase = touch.Phase;
        press.Position = touch.Position;
        if (touch.Phase == TouchPhase.Began)
        {
            press.Node = front;
            press.StartPosition = touch.Position;
        }
        else if (FindDraggedScrollView(press) is { } view)
            press.Node = view;
        if (press.Node is not { } node)
            return;
        press.IsOverNode = node == front;
        press.LocalPosition = node.ToLocal(touch.Position);
        press.Delta = touch.Delta / new Vector2(node.Scale, -node.Scale);
        if (touch.Phase == TouchPhase.Began)
        {
            press.LocalStartPosition = press.LocalPosition;
            press.NodeScaleAtStart = node.Scale;
            press.TotalDelta = Vector2.Zero;
        }

        press.TotalDelta += touch.Delta / new Vector2(press.NodeScaleAtStart, -press.NodeScaleAtStart);
    }

    /// <summary>The scroll view that a press drags once it has moved far enough from where it began, on a button for example.</summary>
    private static GuiScrollView? FindDraggedScrollView(GuiPress press)
    {
        var way = press.Position - press.StartPosition;
        if (press.Node is null or GuiScrollView or GuiSlider or GuiTextField || way.Length() < DragThreshold)
            return null;
        var axis = Math.Abs(way.X) > Math.Abs(way.Y) ? 0 : 1;
        for (var at = press.Node.Parent; at is not null; at = at.Parent)
            if (at is GuiScrollView view && view.CanScroll(axis))
                return view;
        return null;
    }

    private GuiScrollView? FindWheelTarget(GuiNode? pointed)
    {
        for (var at = pointed; at is not null; at = at.Parent)
            if (at is GuiScrollView view && view.CanScrollByWheel(WheelDelta))
                return view;
        return null;
    }

    private GuiPress GetOrAddPress(int finger)
    {
        foreach (var press in presses)
            if (press.FingerId == finger)
                return press;
        var added = new GuiPress(finger);
        presses.Add(added);
        return added;
    }
}
