using System.Globalization;

namespace Proj_pavik;

/// <summary>Power as players read it everywhere, their own and what battles ask for: "11,048".</summary>
public static class PowerText
{
    public static string Write(int power) => power.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>With its sign.</summary>
    public static string WriteChange(int power) => power.ToString("+#,0;-#,0;0", CultureInfo.InvariantCulture);
}
