namespace Ferrox;

/// <summary>An invisible cover that blocks taps on a closing window. Otherwise a button could give its reward again while the window fades out.</summary>
internal static class ClosingCover
{
    public static void AddTo(SceneObject window)
    {
        var cover = new SceneObject(nameof(ClosingCover), window.Transform, hasRect: true);
        cover.AddComponent<LayoutElement>().IgnoresLayout = true;
        cover.AddComponent<EmptyGraphic>();
        cover.RectTransform.Stretch();
        // Parts of the window may have canvases in front of the rest; the cover must lie in front of these, too.
        if (window.GetComponentsInChildren<Canvas>().Where(static part => part.OverridesSorting).MaxBy(static part => part.Priority) is { } front)
        {
            var canvas = cover.AddComponent<Canvas>();
            canvas.OverridesSorting = true;
            canvas.SortingLayer = front.SortingLayer;
            canvas.SortingOrder = front.SortingOrder;
        }

        // Ends any typing in the window now, while the window can still react to it.
        if (EventSystem.Current is { SelectedObject: { } selected } events && window.GetComponentsInChildren<Transform>().Contains(selected.Transform))
            events.Select(null);
    }
}
