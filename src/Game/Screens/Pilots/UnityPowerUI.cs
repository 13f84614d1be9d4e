namespace Proj_pavik.UI.MainMenu;

/// <summary>What all pilots have reached together, by their stars and by their levels, and what comes next.</summary>
public sealed class UnityPowerUI : BaseUI
{
    private static PilotControl Pilots => PilotControl.I;

    public override void Refresh()
    {
        Show("Star", Pilots.GetUnityPowerStarAttribute(), Pilots.GetUnityPowerStarImproveAttribute());
        Show("Lv", Pilots.GetUnityPowerLvAttribute(), Pilots.GetUnityPowerLvImproveAttribute());
        Get<Text>("Txt_NeedStar").Content = LangText.GetFormat("needStar", Pilots.GetTotalStar(), Pilots.GetNextUnityPowerStarRank()?.Num);
        Get<Text>("Txt_NeedLv").Content = LangText.GetFormat("needLv", Pilots.GetTotalLv(), Pilots.GetNextUnityPowerLvRank()?.Num);
    }

    protected override void Awake()
    {
        Get<Button>("btn_close").AddClick(CloseSelf);
        Get<Button>("Background").AddClick(CloseSelf);
    }

    /// <param name="track">As it stands in the names of its outlets.</param>
    /// <param name="power">Health and attack, each behind its kind.</param>
    /// <param name="gain">What the next rank raises: kind and amount now, kind and amount then.</param>
    private void Show(string track, int[] power, int[]? gain)
    {
        Get<Text>($"Txt_Current{track}HP").Content = $"+{Utils_String.GetFullNumber(power.ElementAtOrDefault(1))}";
        Get<Text>($"Txt_Current{track}ATK").Content = $"+{Utils_String.GetFullNumber(power.ElementAtOrDefault(3))}";
        Get($"Content_Next{track}").SetActive(gain is not null);
        if (gain is not [var kind, var now, _, var next])
            return;
        Get<Text>($"Txt_Current{track}Attribute").Content = EquipmentProperties.EnumToStr((EquipmentEnum)kind);
        Get<Text>($"Txt_Current{track}AttributeNum").Content = $"+{Utils_String.GetFullNumber(now)}";
        Get<Text>($"Txt_Next{track}AttributeNum").Content = $"+{Utils_String.GetFullNumber(next)}";
    }
}
