namespace Proj_pavik.UI.MainMenu;

/// <summary>An attribute that a military rank gives, and how much of it.</summary>
public sealed class MilitaryAttrItem : BaseItem
{
    // There is room for no more.
    private const int Most = 4;

    /// <summary>Fills the lines of that list with what the rank gives.</summary>
    public static void Show(Cells<MilitaryAttrItem> lines, military rank) => lines.Show(
        MilitaryGains.Of(rank).Take(Most), static (line, gain) => line.SetData(EquipmentProperties.EnumToStr(gain.Kind), $"+{EquipmentProperties.GetValue(gain.Kind, gain.Value, 1)}"));

    public void SetData(string name, string value)
    {
        Get<Text>("Text_name").Content = name;
        Get<Text>("Text_value").Content = value;
    }
}
