namespace Pavik.Engine;

/// <summary>Finds all graphics and masks below a root canvas, and lists them in drawing order for the canvases that draw them.</summary>
internal static class CanvasCollector
{
    // The stencil's highest bit belongs to the sprite masks of the scene; masks that are nested too deep for the other bits are ignored.
    private const byte AllMaskBits = SpriteMaskPainter.StencilBit - 1;

    /// <param name="drawn">The list to which the root canvas is added, and every canvas below it that has its own place in the drawing order.</param>
    public static void Collect(Canvas root, List<Canvas> drawn)
    {
        BeginCanvas(root, drawn);
        Collect(root.Transform, new CanvasContext(root, null, 0), drawn);
    }

    private static void BeginCanvas(Canvas canvas, List<Canvas> drawn)
    {
        canvas.DrawSteps.Clear();
        canvas.Graphics.Clear();
        drawn.Add(canvas);
    }

    private static void Collect(Transform at, CanvasContext around, List<Canvas> drawn)
    {
        if (!at.SceneObject.ActiveInHierarchy || at.IsDestroyed)
            return;
        Graphic? graphic = null;
        Mask? mask = null;
        foreach (var component in at.SceneObject.Components)
        {
            if (component.IsDestroyed)
                continue;
            if (!component.IsRunning)
            {
                // A canvas that is switched off also hides everything below it.
                if (component is Canvas)
                    return;
                continue;
            }

            switch (component)
            {
                case Canvas { OverridesSorting: true } nested when nested != around.Canvas:
                    BeginCanvas(nested, drawn);
                    around = around with { Canvas = nested, MaskBits = 0 };
                    break;
                case CanvasGroup group:
                    group.ParentGroup = around.Group;
                    around = around with { Group = group };
                    break;
                case Mask found:
                    mask = found;
                    break;
                case Graphic found:
                    graphic = found;
                    break;
            }
        }

        if (graphic is not null)
        {
            around.Canvas.Graphics.Add(graphic);
            if (mask is null || mask.ShowsGraphic)
                around.Canvas.DrawSteps.Add(new CanvasDrawStep(CanvasDrawStepKind.Graphic, graphic, around.Group, around.MaskBits));
        }

        if (graphic is null || mask is null || around.MaskBits == AllMaskBits)
            CollectChildren(at, around, drawn);
        else
            CollectMaskedChildren(at, graphic, around, drawn);
    }

    // Each mask has a stencil bit of its own, the next above those of the masks around it. The bit is cleared when everything below the mask is drawn.
    private static void CollectMaskedChildren(Transform at, Graphic shape, CanvasContext around, List<Canvas> drawn)
    {
        var bit = (byte)(around.MaskBits + 1);
        around.Canvas.DrawSteps.Add(new CanvasDrawStep(CanvasDrawStepKind.MaskBegin, shape, around.Group, bit));
        CollectChildren(at, around with { MaskBits = (byte)(around.MaskBits | bit) }, drawn);
        around.Canvas.DrawSteps.Add(new CanvasDrawStep(CanvasDrawStepKind.MaskEnd, shape, around.Group, bit));
    }

    private static void CollectChildren(Transform at, CanvasContext around, List<Canvas> drawn)
    {
        for (var child = at.FirstChild; child is not null; child = child.NextSibling)
            Collect(child, around, drawn);
    }

    private readonly record struct CanvasContext(Canvas Canvas, CanvasGroup? Group, byte MaskBits);
}
