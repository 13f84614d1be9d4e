namespace Pavik.Engine;

/// <summary>The return key was pressed while the object is selected, and nothing stands before it.</summary>
public interface ISubmit
{
    void OnSubmit();
}
