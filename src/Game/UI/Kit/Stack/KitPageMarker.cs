namespace Proj_pavik;

/// <summary>Marks a window's template as a page that replaces the home screen. Such a window hides both bars of home, unless it asks for them.</summary>
public sealed class KitPageMarker : Component;
