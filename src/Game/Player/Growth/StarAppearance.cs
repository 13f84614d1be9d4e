namespace Proj_pavik;

/// <summary>The look of ships and wingmen, which changes when they reach star 3 and star 8.</summary>
public static class StarAppearance
{
    /// <summary>Returns the number of the look that a ship or wingman has at this star, from 1 to 3.</summary>
    public static int GetAppearanceNumber(int star) => star switch
    {
        < 3 => 1,
        < 8 => 2,
        _ => 3,
    };

    /// <param name="pictures">The pictures, one for each look.</param>
    public static string GetSpriteName(string[] pictures, int star) => pictures.ElementAtOrDefault(GetAppearanceNumber(star) - 1) ?? "";
}
