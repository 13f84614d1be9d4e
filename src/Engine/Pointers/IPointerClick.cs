namespace Pavik.Engine;

/// <summary>Pressed and released on the same object without becoming a drag of another.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent pointer);
}
