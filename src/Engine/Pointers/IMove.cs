namespace Pavik.Engine;

/// <summary>A component that handles arrow keys while the object is selected.</summary>
public interface IMove
{
    /// <param name="direction">One step: x right, y up.</param>
    void OnMove(Vector2 direction);
}
