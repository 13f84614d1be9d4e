namespace Ferrox;

/// <summary>Lies unseen over a window that closes and takes its taps: what a button gives, it would give again while the window fades.</summary>
internal static class ClosingCover
{
    public static void Lay(SceneObject window)
    {
        var cover = new SceneObject(nameof(ClosingCover), window.Transform, hasRect: true);
        cover.AddComponent<LayoutElement>().IgnoresLayout = true;
        cover.AddComponent<EmptyGraphic>();
        cover.RectTransform.Stretch();
        // Parts of the window may stand in front of the rest.
        if (window.GetComponentsInChildren<Canvas>().Where(static part => part.OverridesSorting).MaxBy(static part => part.Priority) is { } front)
        {
            var canvas = cover.AddComponent<Canvas>();
            (canvas.OverridesSorting, canvas.SortingLayer, canvas.SortingOrder) = (true, front.SortingLayer, front.SortingOrder);
        }

        // Whoever types there is done while the window can still hear of it.
        if (EventSystem.Current is { Selected: { } selected } events && window.GetComponentsInChildren<Transform>().Contains(selected.Transform))
            events.Select(null);
    }
}
