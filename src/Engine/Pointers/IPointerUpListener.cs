namespace Pavik.Engine;

/// <summary>A component that is told when the pointer that pressed the object is released, wherever it is then.</summary>
public interface IPointerUpListener
{
    void OnPointerUp(PointerEvent pointer);
}
