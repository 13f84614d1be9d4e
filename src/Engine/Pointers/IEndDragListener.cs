namespace Pavik.Engine;

/// <summary>A component that handles the end of a drag: the pointer that dragged the object was released.</summary>
public interface IEndDragListener
{
    void OnEndDrag(PointerEvent pointer);
}
