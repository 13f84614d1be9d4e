namespace Proj_pavik;

/// <summary>Marks the template of a window as a page that replaces the home screen. Such a window hides the two bars of the home screen, unless it asks for them.</summary>
public sealed class KitPage : Component;
