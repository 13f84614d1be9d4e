namespace Pavik.Engine;

/// <summary>The return key was pressed while the object is selected.</summary>
public interface ISubmit
{
    void OnSubmit();
}
