namespace Proj_pavik;

/// <summary>A template that is loaded ahead of the home scene and of every battle.</summary>
public sealed class PreloadAssets : ConfigRow
{
    public string path = "";
}
