namespace Pavik.Engine;

/// <summary>The wheel was turned over the object.</summary>
public interface IWheel
{
    void OnWheel(PointerEvent pointer);
}
