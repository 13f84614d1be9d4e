namespace Pavik.Engine;

/// <summary>A component that is told when a pointer has left the object and its children.</summary>
public interface IPointerExit
{
    void OnPointerExit(PointerEvent pointer);
}
