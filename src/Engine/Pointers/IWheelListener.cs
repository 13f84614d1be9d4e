namespace Pavik.Engine;

/// <summary>A component that handles the mouse wheel while the mouse is over the object.</summary>
public interface IWheelListener
{
    void OnWheel(PointerEvent pointer);
}
