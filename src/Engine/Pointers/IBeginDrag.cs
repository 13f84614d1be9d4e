namespace Pavik.Engine;

/// <summary>A pressed pointer moved far enough to drag the object.</summary>
public interface IBeginDrag
{
    void OnBeginDrag(PointerEvent pointer);
}
