namespace Pavik.Engine;

/// <summary>A component that is told when a pointer moves onto the object or one of its children.</summary>
public interface IPointerEnterListener
{
    void OnPointerEnter(PointerEvent pointer);
}
