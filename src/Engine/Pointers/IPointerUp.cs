namespace Pavik.Engine;

/// <summary>The pointer that pressed the object was released, wherever it is now.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent pointer);
}
