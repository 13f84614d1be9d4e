namespace Proj_pavik;

/// <summary>The events of the program that <see cref="EngineAgencyManager"/> passes on to classes that aren't components.</summary>
public enum UME
{
    Update = 0,
    OnFocus = 1,
    OnPause = 2,
}
