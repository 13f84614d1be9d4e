namespace Pavik.Engine;

/// <summary>A component that handles arrow keys while the object is selected.</summary>
public interface INavigateListener
{
    /// <param name="direction">One step: x right, y up.</param>
    void OnNavigate(Vector2 direction);
}
