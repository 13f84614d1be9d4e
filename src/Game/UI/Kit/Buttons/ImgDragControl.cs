namespace Proj_pavik;

/// <summary>Lets something be dragged away: it is hidden meanwhile, and whoever listens shows what the finger carries.</summary>
public sealed class ImgDragControl : Component, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>Hidden during a drag.</summary>
    public SceneObject[] onDragStateLst = [];

    private Action? begin;
    private Action? drag;
    private Action? end;

    /// <summary>Also while the drag's begin and end are told, so that a click at its end can be known.</summary>
    public bool IsOnDrag { get; private set; }

    public void AddListener(Action? onBegin, Action? onDrag, Action? onEnd) => (begin, drag, end) = (onBegin, onDrag, onEnd);

    public void OnBeginDrag(PointerEvent pointer)
    {
        Show(false);
        IsOnDrag = true;
        begin?.Invoke();
    }

    public void OnDrag(PointerEvent pointer) => drag?.Invoke();

    public void OnEndDrag(PointerEvent pointer)
    {
        Show(true);
        end?.Invoke();
        IsOnDrag = false;
    }

    private void Show(bool isShown)
    {
        foreach (var part in onDragStateLst)
            part.SetActive(isShown);
        GetComponent<Image>()?.SetAlpha(isShown ? 1 : 0);
    }
}
