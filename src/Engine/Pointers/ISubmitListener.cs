namespace Pavik.Engine;

/// <summary>A component that handles the return key while the object is selected and nothing covers it.</summary>
public interface ISubmitListener
{
    void OnSubmit();
}
