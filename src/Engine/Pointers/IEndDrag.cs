namespace Pavik.Engine;

/// <summary>The dragging pointer was released.</summary>
public interface IEndDrag
{
    void OnEndDrag(PointerEvent pointer);
}
