namespace Proj_pavik;

/// <summary>Hears of a ship's end.</summary>
/// <param name="killed">By a hit; only then it is worth drops and score.</param>
public delegate void OnHeroZeroEvent(IRunTimeShip ship, bool killed);
