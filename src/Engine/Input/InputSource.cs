namespace Pavik.Engine;

/// <summary>Hands the player's touches to whoever steers by them; one derived from it can put others in their place.</summary>
public class InputSource : Component
{
    public virtual IReadOnlyList<Touch> Touches => Input.Touches;
}
