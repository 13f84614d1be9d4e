namespace Pavik.Engine;

/// <summary>A component that is called in every frame while the object is selected.</summary>
public interface IUpdateSelectedListener
{
    void OnUpdateSelected();
}
