namespace Proj_pavik;

/// <summary>The base of some components for weapons and bullets.</summary>
public abstract class VlyBehaviour : Component;
