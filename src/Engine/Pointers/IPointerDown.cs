namespace Pavik.Engine;

/// <summary>A pointer was pressed on the object or below it.</summary>
public interface IPointerDown
{
    void OnPointerDown(PointerEvent pointer);
}
