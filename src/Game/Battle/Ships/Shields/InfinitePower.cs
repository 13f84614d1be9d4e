namespace Proj_pavik;

/// <summary>While it is on, the ship shoots with full power.</summary>
/// <param name="onChange">Called with each switch.</param>
public sealed class InfinitePower(Action onChange) : CountedState
{
    protected override void OnSwitched() => onChange();
}
