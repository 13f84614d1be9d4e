namespace Proj_pavik;

/// <summary>The base of the kit's components.</summary>
public abstract class VlyBehaviour : Component;
