namespace Pavik.Engine;

/// <summary>A component that is told when a pointer is pressed on the object or on one below it in the hierarchy.</summary>
public interface IPointerDownListener
{
    void OnPointerDown(PointerEvent pointer);
}
