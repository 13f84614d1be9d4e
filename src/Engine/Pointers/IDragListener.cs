namespace Pavik.Engine;

/// <summary>A component that handles each movement of the pointer that drags the object.</summary>
public interface IDragListener
{
    void OnDrag(PointerEvent pointer);
}
