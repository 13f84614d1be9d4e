namespace Pavik.Engine;

/// <summary>A component that is told when a pointer has left the object and its children.</summary>
public interface IPointerExitListener
{
    void OnPointerExit(PointerEvent pointer);
}
