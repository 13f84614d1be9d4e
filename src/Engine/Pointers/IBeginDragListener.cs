namespace Pavik.Engine;

/// <summary>A component that handles the start of a drag: the pressed pointer has moved far enough to drag the object.</summary>
public interface IBeginDragListener
{
    void OnBeginDrag(PointerEvent pointer);
}
