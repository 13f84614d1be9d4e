namespace Proj_pavik;

/// <summary>Ships and wingmen change their form with the stars 3 and 8.</summary>
public static class StarForm
{
    /// <summary>From 1 on.</summary>
    public static int Of(int star) => star < 3 ? 1 : star < 8 ? 2 : 3;

    /// <param name="pictures">One for each form.</param>
    public static string GetPicture(string[] pictures, int star) => pictures.ElementAtOrDefault(Of(star) - 1) ?? "";
}
