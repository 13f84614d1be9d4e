namespace Proj_pavik;

/// <summary>Called when a ship has ended.</summary>
/// <param name="killed">Whether a hit has killed the ship. Only then does the player get drops and score.</param>
public delegate void OnHeroZeroEvent(IRunTimeShip ship, bool killed);
