namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the attributes that all pilots give together, by their stars and by their levels, and what the next rank adds.</summary>
public sealed class UnityPowerUI : BaseUI
{
    private static PilotControl PilotControl => PilotControl.I;

    public override void Refresh()
    {
        Show("Star", PilotControl.GetUnityPowerStarAttribute(), PilotControl.GetUnityPowerStarImproveAttribute());
        Show("Lv", PilotControl.GetUnityPowerLvAttribute(), PilotControl.GetUnityPowerLvImproveAttribute());
        Get<Text>("Txt_NeedStar").Content = LangText.GetFormat("needStar", PilotControl.GetTotalStar(), PilotControl.GetNextUnityPowerStarRank()?.Num);
        Get<Text>("Txt_NeedLv").Content = LangText.GetFormat("needLv", PilotControl.GetTotalLv(), PilotControl.GetNextUnityPowerLvRank()?.Num);
    }

    protected override void Awake()
    {
        Get<Button>("btn_close").AddClick(CloseSelf);
        Get<Button>("Background").AddClick(CloseSelf);
    }

    /// <param name="track">"Star" or "Lv", as in the names of the outlets.</param>
    /// <param name="power">The kind and the amount of health, then of attack.</param>
    /// <param name="gain">The attribute that the next rank raises, as kind and amount now, then kind and amount at that rank. Null if there is none.</param>
    private void Show(string track, int[] power, int[]? gain)
    {
        Get<Text>($"Txt_Current{track}HP").Content = $"+{Utils_String.FormatWithSeparators(power.ElementAtOrDefault(1))}";
        Get<Text>($"Txt_Current{track}ATK").Content = $"+{Utils_String.FormatWithSeparators(power.ElementAtOrDefault(3))}";
        Get($"Content_Next{track}").SetActive(gain is not null);
        if (gain is not [var kind, var now, _, var next])
            return;
        Get<Text>($"Txt_Current{track}Attribute").Content = EquipmentProperties.EnumToStr((EquipmentEnum)kind);
        Get<Text>($"Txt_Current{track}AttributeNum").Content = $"+{Utils_String.FormatWithSeparators(now)}";
        Get<Text>($"Txt_Next{track}AttributeNum").Content = $"+{Utils_String.FormatWithSeparators(next)}";
    }
}
