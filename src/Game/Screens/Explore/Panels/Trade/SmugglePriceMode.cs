namespace Proj_pavik.UI.MainMenu;

/// <summary>How a smuggler makes his prices.</summary>
public enum SmugglePriceMode
{
    /// <summary>He moves those of before by so many percent for each of the goods.</summary>
    Floating = 1,

    /// <summary>He has his own.</summary>
    Personal = 2,

    /// <summary>He moves those of before by chance, between two bounds in percent.</summary>
    RandomFloating = 3,
}
