namespace Pavik.Engine;

/// <summary>A component that handles each movement of the pointer that drags the object.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent pointer);
}
