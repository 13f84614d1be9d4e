namespace Pavik.Engine;

/// <summary>An arrow key was pressed while the object is selected.</summary>
public interface IMove
{
    /// <param name="direction">One step: x right, y up.</param>
    void OnMove(Vector2 direction);
}
