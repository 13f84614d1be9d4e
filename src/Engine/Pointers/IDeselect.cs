namespace Pavik.Engine;

/// <summary>Another object was selected, or none.</summary>
public interface IDeselect
{
    void OnDeselect();
}
