namespace Pavik.Engine;

/// <summary>Provides the touches that steer the player's ship. A derived class can provide other touches than those of the player.</summary>
public class InputSource : Component
{
    public virtual IReadOnlyList<Touch> Touches => Input.Touches;
}
