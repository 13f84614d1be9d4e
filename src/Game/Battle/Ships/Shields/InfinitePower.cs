namespace Proj_pavik;

/// <summary>A state of the player's ship in which it shoots with full power.</summary>
/// <param name="onChange">Called each time the state is switched on or off.</param>
public sealed class InfinitePower(Action onChange) : RefCountedState
{
    protected override void OnSwitched() => onChange();
}
