namespace Pavik.Engine;

/// <summary>A pointer left the object.</summary>
public interface IPointerExit
{
    void OnPointerExit(PointerEvent pointer);
}
