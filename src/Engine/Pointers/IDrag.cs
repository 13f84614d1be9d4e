namespace Pavik.Engine;

/// <summary>The dragged pointer moved.</summary>
public interface IDrag
{
    void OnDrag(PointerEvent pointer);
}
