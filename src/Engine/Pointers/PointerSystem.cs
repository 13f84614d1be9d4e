namespace Pavik.Engine;

/// <summary>Turns touches and the mouse into calls on the interface and on colliders.</summary>
internal sealed class PointerSystem
{
    public void RunFrame() { }
}
