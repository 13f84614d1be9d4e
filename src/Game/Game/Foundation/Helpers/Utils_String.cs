namespace Proj_pavik;

/// <summary>Texts of the cells that show rewards.</summary>
public static class Utils_String
{
    /// <summary>Thousands as "12K", once there are more than ten.</summary>
    public static string GetNumber(int number) => number <= 10_000 ? number.ToString() : $"{number / 1000}K";
}
