namespace Proj_pavik.UI.MainMenu;

/// <summary>An attribute that a military rank gives, and how much of it.</summary>
public sealed class MilitaryAttrItem : BaseItem
{
    // The windows have no room for more lines.
    private const int MaxLines = 4;

    /// <summary>Shows the attributes that the rank gives, one in each line.</summary>
    public static void Show(Cells<MilitaryAttrItem> lines, military rank)
    {
        lines.Show(MilitaryRankAttributes.Of(rank).Take(MaxLines), static (line, gain) =>
        {
            var value = EquipmentProperties.GetValue(gain.Kind, gain.Value, 1);
            line.SetData(EquipmentProperties.EnumToStr(gain.Kind), $"+{value}");
        });
    }

    public void SetData(string name, string value)
    {
        Get<Text>("Text_name").Content = name;
        Get<Text>("Text_value").Content = value;
    }
}
