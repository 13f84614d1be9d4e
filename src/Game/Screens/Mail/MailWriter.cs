namespace Proj_pavik.UI.MainMenu;

/// <summary>The writer of a mail: one of the pilots, or the harbour's post, which has no face.</summary>
internal sealed record MailWriter(string Name, string Icon, string Drawing)
{
    public static MailWriter Of(MailData mail) => PilotShowConfigDictionary.GetParam(mail.form) is { } pilot
        ? new MailWriter(LangText.GetText(pilot.PilotName), pilot.PilotIcon, $"Pilots/{pilot.PilotPic}")
        : new MailWriter(LangText.GetText("Mail_Post"), "", "");

    public void Show(KitFace face)
    {
        face.SceneObject.SetActive(Icon.Length > 0);
        if (Icon.Length > 0)
            face.Show(Icon, Drawing);
    }
}
