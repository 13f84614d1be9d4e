namespace Pavik.Engine;

/// <summary>A component that handles clicks: the pointer was pressed and released on the object, and did not drag another one.</summary>
public interface IPointerClickListener
{
    void OnPointerClick(PointerEvent pointer);
}
