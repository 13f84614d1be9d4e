/*
 * Builds the mail list with its count of new mails and its buttons for all mails at once.
 * RefreshItems fetches the mails and fills the list anew, while RefreshStates, which MailUI calls
 * when it shows or claims a mail, refills the cells that are already there. Both end in
 * ShowTotals, so that the count and the buttons follow the cells.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The mail box with all mails, the new ones first.</summary>
public sealed class MailMainUI : UIOrderBase
{
    private readonly StableRowOrder mailOrder = new();

    public MailMainUI() => Weight = 45;

    private static EmailControl Mail => EmailControl.I;

    private Cells<MailItem> MailCells => Cells<MailItem>("Content", nameof(MailItem));

    public override void OnWakeup() => RefreshItems();

    /// <summary>Shows the mails as they are now.</summary>
    public void RefreshItems()
    {
        Mail.GetMailData();
        var shown = mailOrder.KeepOrder(Mail.GetAllMail().Values.Where(EmailControl.IsShown), static mail => mail.id);
        MailCells.Show(shown, (cell, mail) =>
        {
            cell.onClick = MarkChosen;
            cell.IsChosen = false;
            cell.SetData(mail);
        });
        ShowTotals(shown);
    }

    /// <summary>Updates each mail without changing the order, because the list stays in sight behind an open mail.</summary>
    public void RefreshStates()
    {
        var shown = MailCells.Select(static cell => Mail.GetMailById(cell.Id)).OfType<MailData>().ToList();
        foreach (var (cell, mail) in MailCells.Zip(shown))
            cell.SetData(mail);
        ShowTotals(shown);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_exit").AddClick(CloseSelf);
        Get<Button>("btn_getAll").AddClick(() =>
        {
            if (Mail.TryGetAllAttachment())
                RefreshItems();
        });
        Get<Button>("btn_delAll").AddClick(() =>
        {
            // The ids are copied into a collection of their own first, so mails can be removed
            // without disturbing the enumeration.
            if (Mail.TryDelecteMailById([.. Mail.GetAllMail().Values.Where(EmailControl.CheckCanDelete).Select(static mail => mail.id)]))
                RefreshItems();
        });
        // This event fills the list anew, which also clears the mark of the chosen mail.
        Listen(MyGlobalEventType.RefreshMailRedDot, _ => RefreshItems());
        RefreshItems();
    }

    private void ShowTotals(List<MailData> shown)
    {
        // State 0 means unread. If no mail has it, the text is emptied instead of showing a zero.
        var unread = shown.Count(static mail => mail.state == 0);
        Get<Text>("New").Content = unread > 0 ? LangText.GetFormat("Mail_New", unread) : "";
        Get("NoMail").SetActive(shown.Count == 0);
        // Buttons that would do nothing are hidden.
        Get("btn_getAll").SetActive(shown.Any(EmailControl.CanClaim));
        Get("btn_delAll").SetActive(shown.Any(EmailControl.CheckCanDelete));
    }

    private void MarkChosen(MailItem chosen)
    {
        // Goes through all cells, so that lighting one also puts out the one lit before.
        foreach (var cell in MailCells)
            cell.IsChosen = cell == chosen;
    }
}
