namespace Pavik.Engine;

/// <summary>Called every frame while the object is selected.</summary>
public interface IUpdateSelected
{
    void OnUpdateSelected();
}
