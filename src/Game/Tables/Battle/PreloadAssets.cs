namespace Proj_pavik;

/// <summary>A template that is loaded together with the home scene and with every battle.</summary>
public sealed class PreloadAssets : ConfigRow
{
    public string path = "";
}
