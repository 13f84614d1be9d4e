namespace Proj_pavik;

/// <summary>Ships and wingmen change their form with the stars 3 and 8.</summary>
public static class StarForm
{
    /// <param name="pictures">One for each form.</param>
    public static string GetPicture(string[] pictures, int star) => pictures.ElementAtOrDefault(star < 3 ? 0 : star < 8 ? 1 : 2) ?? "";
}
