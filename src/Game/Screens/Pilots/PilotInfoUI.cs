/*
 * Fills the popup from the row with which it was opened, whether or not the player owns the pilot.
 * Ownership decides only whether the lock and the button for getting the pilot are shown.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows a pilot in detail, and how the player can get this pilot. Opened with the pilot's row (PilotShowConfig).</summary>
public sealed class PilotInfoUI : BaseUI
{
    public PilotInfoUI() => UINode = EUINode.UIPopup;

    public override void Refresh()
    {
        // Without a row as the first argument, the window keeps what it shows.
        if (GetArg<PilotShowConfig>(0) is not { } row)
            return;
        var isOwned = PilotControl.I.CheckOwnPilot(row.id);
        var pilot = PilotControl.I.GetNewPilotData(row.id);
        // Passes true even for a pilot the player doesn't own; here Img_Lock shows the difference.
        Get<HomePilotItem>("PilotTrans").ShowPilot(row.id, isUnlocked: true);
        Get<Text>("Txt_Name").Content = LangText.GetText(row.PilotName);
        Get<Image>("Img_Rank").SetSpriteAuto($"wb_{row.Rare}");
        Get("Img_Lock").SetActive(!isOwned);
        Get("Btn_Get").SetActive(!isOwned);
        Get<Text>("Txt_ZL").Content = PowerFormatter.FormatChange(PilotControl.I.GetTargetPilotRank(row.id));
        PilotAttributesView.ShowAttributes(this, pilot, "ThiredAttributeContent");
        Get<Image>("Img_Skill").SetSpriteAuto(row.EffectIcon);
        Get<Text>("Txt_SkillName").Content = LangText.GetText(row.EffectName);
        // This text depends on the pilot's star, while the icon and name of the skill come from
        // the row.
        Get<Text>("Txt_Skil").Content = LangText.GetText(pilot.GetPilotStarConfig()?.EffectDes);
        Get<Text>("Txt_Des").Content = LangText.GetText(row.UnlockDes);
    }

    protected override void Awake()
    {
        Get<Button>("btn_close").AddClick(CloseSelf);
        Get<Button>("Background").AddClick(CloseSelf);
        Get<Button>("Btn_Get").AddClick(() =>
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.PilotDrawUI);
            CloseSelf();
        });
    }
}
