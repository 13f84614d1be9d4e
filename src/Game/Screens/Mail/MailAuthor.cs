namespace Proj_pavik.UI.MainMenu;

/// <summary>The writer of a mail: one of the pilots, or the harbour's post, which has no face.</summary>
internal sealed record MailAuthor(string Name, string IconName, string DrawingPath)
{
    public static MailAuthor FromMail(MailData mail) => PilotShowConfigDictionary.GetParam(mail.form) is { } pilot
        ? new MailAuthor(LangText.GetText(pilot.PilotName), pilot.PilotIcon, $"Pilots/{pilot.PilotPic}")
        : new MailAuthor(LangText.GetText("Mail_Post"), "", "");

    public void Show(KitFace face)
    {
        face.SceneObject.SetActive(IconName.Length > 0);
        if (IconName.Length > 0)
            face.Show(IconName, DrawingPath);
    }
}
