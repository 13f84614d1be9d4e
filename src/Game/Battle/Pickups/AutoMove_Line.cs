namespace Proj_pavik;

/// <summary>Gold: it flies straight to the player once it is let go.</summary>
public sealed class AutoMove_Line : AutoMove
{
    /// <param name="direction">The way in which it was thrown.</param>
    public void SetMoveData(bool isReleased, Vector3 direction) { }
}
