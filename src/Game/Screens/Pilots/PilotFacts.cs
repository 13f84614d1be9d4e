namespace Proj_pavik.UI.MainMenu;

/// <summary>What all windows of pilots show in the same way.</summary>
internal static class PilotFacts
{
    /// <summary>Health, attack, and what the pilot is good at.</summary>
    /// <param name="window">Has the outlets of these attributes.</param>
    /// <param name="third">The part with the last of them, which not everybody has.</param>
    public static void ShowAttributes(UIObject window, UserPilotData pilot, string third)
    {
        var values = PilotControl.I.GetPilotData(pilot.GetPilotStarID(), pilot.Level);
        window.Get<Text>("Txt_HP").Content = $"+{Utils_String.GetFullNumber(values[0])}";
        window.Get<Text>("Txt_ATK").Content = $"+{Utils_String.GetFullNumber(values[1])}";
        var attributes = EquipmentProperties.ReadList(pilot.GetPilotStarConfig()?.Attribute ?? "");
        window.Get(third).SetActive(attributes.Length > 2);
        if (attributes is not [_, _, var own, ..])
            return;
        window.Get<Text>("Txt_Attribute").Content = own.GetShowName();
        window.Get<Text>("Txt_AttributeNum").Content = $"+{EquipmentProperties.GetValue(own, digits: 1)}";
    }
}
