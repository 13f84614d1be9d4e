namespace Pavik.Engine;

/// <summary>A component that is told when the player drops a dragged object on this one.</summary>
public interface IDropListener
{
    void OnDrop(PointerEvent pointer);
}
