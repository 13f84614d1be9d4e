namespace Pavik.Engine;

/// <summary>A component that is told when the object is no longer selected.</summary>
public interface IDeselectListener
{
    void OnDeselect();
}
