namespace Proj_pavik;

/// <summary>On the root of a template that takes the place of home: its window hides both of home's bars unless it asks for them.</summary>
public sealed class KitPage : Component;
