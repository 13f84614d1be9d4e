namespace Proj_pavik;

/// <summary>A component without a function, which marks objects in templates.</summary>
public sealed class Tool : Component;
