namespace Proj_pavik;

/// <summary>What the program tells those that are no components.</summary>
public enum UME
{
    Update = 0,
    OnFocus = 1,
    OnPause = 2,
}
