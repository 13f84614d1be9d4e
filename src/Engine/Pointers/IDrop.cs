namespace Pavik.Engine;

/// <summary>A component that is told when the player drops a dragged object on this one.</summary>
public interface IDrop
{
    void OnDrop(PointerEvent pointer);
}
