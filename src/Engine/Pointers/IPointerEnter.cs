namespace Pavik.Engine;

/// <summary>A pointer came over the object.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent pointer);
}
