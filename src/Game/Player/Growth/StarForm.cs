namespace Proj_pavik;

/// <summary>The look of ships and wingmen, which changes when they reach star 3 and star 8.</summary>
public static class StarForm
{
    /// <summary>The form at this star, from 1 on.</summary>
    public static int Of(int star) => star < 3 ? 1 : star < 8 ? 2 : 3;

    /// <param name="pictures">The pictures, one for each look.</param>
    public static string GetPicture(string[] pictures, int star) => pictures.ElementAtOrDefault(Of(star) - 1) ?? "";
}
