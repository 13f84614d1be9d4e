namespace Proj_pavik;

/// <summary>Writes the power of the player, or the power that a battle needs, in the form that all screens use: "2,577".</summary>
public static class PowerFormatter
{
    public static string Format(int power) => Utils_String.FormatWithSeparators(power);

    /// <summary>Writes a change of the power with its sign, such as "+250".</summary>
    public static string FormatChange(int power) => power > 0 ? $"+{Format(power)}" : Format(power);
}
