namespace Proj_pavik;

/// <summary>Power as players read it everywhere, their own and what battles ask for: "2,577".</summary>
public static class PowerText
{
    public static string Write(int power) => Utils_String.GetFullNumber(power);

    /// <summary>With its sign.</summary>
    public static string WriteChange(int power) => power > 0 ? $"+{Write(power)}" : Write(power);
}
