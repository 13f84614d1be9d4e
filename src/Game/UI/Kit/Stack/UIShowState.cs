namespace Proj_pavik;

/// <summary>The states that a window can ask for, for the status panel or the tab bar of the home screen.</summary>
public enum UIShowState
{
    /// <summary>The panel stays as it is.</summary>
    Default = 0,
    ShowAll = 1,
    Show0 = 2,
    Show1 = 3,
    Show2 = 4,
    Show3 = 5,
    Show4 = 6,
    Show5 = 7,
    HideAll = 8,
}
