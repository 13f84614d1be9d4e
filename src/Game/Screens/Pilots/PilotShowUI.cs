namespace Proj_pavik.UI.MainMenu;

/// <summary>Presents a pilot who is new, or has got a new star. Opened with the id of the pilot, and with star and level unless both are 1.</summary>
public sealed class PilotShowUI : BaseUI
{
    public PilotShowUI() => UINode = EUINode.UIMessage;

    public override void Refresh()
    {
        if (PilotShowConfigDictionary.GetParam(GetArg<int>(0)) is not { } row)
            return;
        var pilot = new UserPilotData(row.id, Math.Max(1, GetArg<int>(1)), Math.Max(1, GetArg<int>(2)));
        Get<HomePilotItem>("PilotTrans").ShowPilot(row.id, isUnlocked: true);
        Get<LocalisedText>("Note").Key = pilot.Star > 1 ? "PilotShow_Star" : "PilotShow_New";
        Get<Text>("Txt_Name").Content = LangText.GetText(row.PilotName);
        Get<Image>("Img_Rare").SetSpriteAuto($"wb_{row.Rare}");
        Get<StarItem>("StarContent").SetPilotStar(pilot.Star);
        PilotAttributesView.ShowAttributes(this, pilot, "jiacheng3");
        Get<Image>("Img_Skill").SetSpriteAuto(row.EffectIcon);
        Get<Text>("Txt_SkillName").Content = LangText.GetText(row.EffectName);
        Get<Text>("Txt_Skill").Content = LangText.GetText(pilot.GetPilotStarConfig()?.EffectDes);
    }

    protected override void Awake() => Get<Button>("Btn_Close").AddClick(CloseSelf);
}
