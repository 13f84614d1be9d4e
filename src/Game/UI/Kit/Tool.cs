namespace Proj_pavik;

/// <summary>Marks objects of templates.</summary>
public sealed class Tool : Component;
