namespace Proj_pavik;

/// <summary>Texts of the cells that show rewards.</summary>
public static class Utils_String
{
    /// <summary>Thousands as "12K", once there are more than ten, and ten millions as "10M".</summary>
    public static string GetNumber(long number) => number switch
    {
        <= 10_000 => number.ToString(),
        < 10_000_000 => $"{number / 1000}K",
        _ => $"{number / 1_000_000}M",
    };
}
