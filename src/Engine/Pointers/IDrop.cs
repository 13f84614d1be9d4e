namespace Pavik.Engine;

/// <summary>Something was let go over the object.</summary>
public interface IDrop
{
    void OnDrop(PointerEvent pointer);
}
