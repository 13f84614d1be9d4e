namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the facts that all windows about pilots have in common.</summary>
internal static class PilotAttributesView
{
    /// <summary>Shows the pilot's health, attack and special attribute.</summary>
    /// <param name="window">The window, which has the outlets for these attributes.</param>
    /// <param name="third">The name of the part with the special attribute. It is hidden for pilots without one.</param>
    public static void ShowAttributes(UIObject window, UserPilotData pilot, string third)
    {
        var values = PilotControl.I.GetPilotData(pilot.GetPilotStarID(), pilot.Level);
        window.Get<Text>("Txt_HP").Content = $"+{Utils_String.FormatWithSeparators(values[0])}";
        window.Get<Text>("Txt_ATK").Content = $"+{Utils_String.FormatWithSeparators(values[1])}";
        var attributes = EquipmentProperties.ParseList(pilot.GetPilotStarConfig()?.Attribute ?? "");
        window.Get(third).SetActive(attributes.Length > 2);
        if (attributes is not [_, _, var own, ..])
            return;
        window.Get<Text>("Txt_Attribute").Content = own.GetShowName();
        window.Get<Text>("Txt_AttributeNum").Content = $"+{EquipmentProperties.GetValue(own, digits: 1)}";
    }
}
