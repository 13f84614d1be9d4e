/*
 * Shows a mail with its writer, date, text and items, and lets the player claim the items with a
 * button or by watching a video. Awake reads the id from the argument and closes the window if
 * there is no such mail. Both ways to claim lead to ClaimMail, which updates the buttons through
 * RefreshClaimState, and this also refreshes the mail list.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window that shows a mail and the items in it. Its argument is the id of the mail.</summary>
public sealed class MailUI : UIOrderBase
{
    private long mailId;

    public MailUI()
    {
        Weight = 50;
        UINode = EUINode.UIPopup;
    }

    private static EmailControl Mail => EmailControl.I;

    protected override void Awake()
    {
        base.Awake();
        mailId = GetArg<long>(0);
        Get<Button>("btn_exit").AddClick(CloseSelf);
        Get<Button>("Background").AddClick(CloseSelf);
        Get<Button>("btn_get").AddClick(ClaimMail);
        Get<BtnVideo>("Btn_Video").newAddVideoPlayCallBack(isWatched =>
        {
            // The video may end after this window has closed. Its controls must not be touched
            // then, so nothing is claimed here.
            if (isWatched && !m_isDispose)
                ClaimMail();
        });
        if (Mail.GetMailById(mailId) is { } mail)
            Show(mail);
        else
            CloseSelf();
    }

    private void Show(MailData mail)
    {
        var sender = MailAuthor.FromMail(mail);
        var written = DateTools.StampToDatetime(mail.timeCreated, inMilliseconds: true);
        Get<Text>("text_title").Content = MailData.GetLocalizedText(mail.title);
        Get<Text>("text_content").Content = MailData.GetLocalizedText(mail.body);
        Get<Text>("text_from").Content = sender.Name;
        Get<Text>("text_time").Content = LangText.GetFormat("MailCreaterTime", written.Year, written.Month, written.Day);
        Get<LargeDrawing>("Writer").Show(sender.DrawingPath);
        Cells<BoxRewardItem>("extra").Show(EmailControl.GetItemData(mail.attachment), static (cell, item) => cell.SetData(item, showName: false));
        RefreshClaimState(mail);
    }

    private void RefreshClaimState(MailData mail)
    {
        var waits = mail.claim_state == MailData.ClaimableState && mail.attachment.Length > 0;
        var isTaken = !waits && mail.claim_state != 0;
        // While items wait, isAD chooses the way to get them: 1 asks for the video button, and any
        // other value shows the plain one.
        Get("btn_get").SetActive(waits && mail.isAD != 1);
        Get<BtnVideo>("Btn_Video").UpdateVisibility(waits && mail.isAD == 1);
        Get("img_claimed").SetActive(isTaken);
        foreach (var cell in Cells<BoxRewardItem>("extra"))
            cell.SetItemObtain(isTaken);
        if (UIModule.GetUI<MailMainUI>() is { isInstance: true } list)
            list.RefreshStates();
    }

    private void ClaimMail()
    {
        // The mail is looked up again after the claim, so that the buttons follow its present
        // state.
        if (Mail.TryClaimAttachmentById([mailId], alsoSendRead: false) && Mail.GetMailById(mailId) is { } mail)
            RefreshClaimState(mail);
    }
}
