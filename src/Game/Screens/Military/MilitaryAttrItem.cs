namespace Proj_pavik.UI.MainMenu;

/// <summary>An attribute that a military rank gives, and how much of it.</summary>
public sealed class MilitaryAttrItem : BaseItem
{
    /// <summary>Fills the lines with what the rank gives, and hides those that are left.</summary>
    public static void Show(IReadOnlyList<MilitaryAttrItem> lines, military rank)
    {
        var gains = MilitaryGains.Of(rank).Take(lines.Count).ToArray();
        for (var i = 0; i < lines.Count; i++)
        {
            lines[i].gameObject.SetActive(i < gains.Length);
            if (i < gains.Length)
                lines[i].SetData(EquipmentProperties.EnumToStr(gains[i].Kind), $"+{EquipmentProperties.GetValue(gains[i].Kind, gains[i].Value, 1)}");
        }
    }

    public void SetData(string name, string value)
    {
        Get<Text>("Text_name").Content = name;
        Get<Text>("Text_value").Content = value;
    }
}
