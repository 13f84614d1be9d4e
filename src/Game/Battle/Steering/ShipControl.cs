namespace Proj_pavik;

/// <summary>Steers the player's ship by touches.</summary>
public class ShipControl : Component
{
    /// <summary>Degrees of bank for each unit of sideways movement.</summary>
    public float RotSpeed;

    /// <summary>Degrees a second in which the ship comes level again.</summary>
    public float BackSpeed = 30;

    public float RotMax = 15;

    /// <summary>Units a second.</summary>
    public float MoveSpeed = 450;

    /// <summary>Nearer than this the ship is where it should be.</summary>
    public float MoveStopOffset = 2;

    /// <summary>What is kept free between the ship and obstacles.</summary>
    public Vector2 ShipSize = new(6.2f, 6.2f);

    /// <param name="sensitivity">In percent.</param>
    public void ResetLingmindu(float sensitivity) { }

    /// <param name="isNormal">False mirrors the steering.</param>
    public void SwitchShipControl(bool isNormal) { }

    /// <summary>Begins a new drag where the ship is.</summary>
    public void ResetShip() { }

    /// <summary>Moves the point to which the ship flies.</summary>
    /// <param name="pixels">What the finger has moved.</param>
    protected virtual void CalPoint(Vector2 pixels) { }

    /// <summary>Flies one step towards the point.</summary>
    protected virtual void MoveShip() { }
}
