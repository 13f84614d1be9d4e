/*
 * Fills a cell of the mail list and counts down the time until its mail expires. SetData stores
 * the mail on which the id, the click and the countdown depend, so it has to run before these are
 * used. A tap tells the list first and then has EmailControl open the mail and show its window.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The cell of a mail in the mail box, with its writer, its title and its day, and whether there are items in it.</summary>
public sealed class MailItem : BaseItem
{
    private const int SecondsPerDay = 86_400;
    private const int ExpiryWarningDays = 7;
    private const float DoneAlpha = 0.65f;

    private MailData mail = null!;
    private long displayedSeconds;

    /// <summary>Called when the player taps the mail, before it opens.</summary>
    public Action<MailItem>? onClick { get; set; }

    public long Id => mail.id;

    /// <summary>Whether the cell is lit, because its mail is open now.</summary>
    public bool IsChosen { set => Get("Chosen").SetActive(value); }

    /// <summary>
    /// The expiry time is divided by 1000 because the server time is in seconds. The result is zero
    /// or less once the mail has expired.
    /// </summary>
    private long SecondsUntilExpiry => mail.timeExpired / 1000 - ServerControl.GetServerTime();

    public void SetData(MailData shown)
    {
        mail = shown;
        var sender = MailAuthor.FromMail(mail);
        Get<Text>("text_title").Content = MailData.GetLocalizedText(mail.title);
        Get<Text>("text_startTime").Content = $"{sender.Name} · {DescribeDay()}";
        sender.Show(Get<KitFace>("Face"));
        Get("items").SetActive(mail.claim_state == MailData.ClaimableState);
        ShowState(hasFace: sender.IconName.Length > 0);
        // Runs without a comparison, because displayedSeconds may still belong to the mail that
        // this cell showed before.
        UpdateExpiry(SecondsUntilExpiry);
    }

    protected override void Awake()
    {
        gameObject.AddClick(() =>
        {
            onClick?.Invoke(this);
            EmailControl.I.OpenMailById(mail.id);
            EmailControl.I.ShowMailUIById(mail.id);
        });
        CallEveryFrame(() =>
        {
            if (!gameObject.ActiveSelf)
                return;
            var left = SecondsUntilExpiry;
            // Frames come far more often than the second changes, so the text is built again only
            // when the number differs.
            if (left != displayedSeconds)
                UpdateExpiry(left);
        });
    }

    private void ShowState(bool hasFace)
    {
        var isRead = mail.state == 1;
        // A read mail with items still to claim isn't done, so it keeps its bright card.
        var isDone = isRead && mail.claim_state != MailData.ClaimableState;
        Get("img_mail_close").SetActive(!hasFace && !isRead);
        Get("img_mail_open").SetActive(!hasFace && isRead);
        Get("img_mask").SetActive(isDone);
        Get("Card").SetActive(!isDone);
        Get<CanvasGroup>("Words").Alpha = isDone ? DoneAlpha : 1;
    }

    private void UpdateExpiry(long left)
    {
        displayedSeconds = left;
        if (left < 1)
            gameObject.SetActive(false);
        // The warning starts below 7 × 86,400 = 604,800 seconds. With exactly seven days left, the
        // text is still empty.
        Get<Text>("text_endTime").Content = left < ExpiryWarningDays * SecondsPerDay ? LangText.GetFormat("MailEndTime", DateTools.FormatToDay(left)) : "";
    }

    private string DescribeDay()
    {
        // Compares midnights, not hours: a mail from 23:00 is from yesterday at 01:00, although
        // two hours have passed.
        return ((FindMidnight(ServerControl.GetServerTime()) - FindMidnight(mail.timeCreated / 1000)) / SecondsPerDay) switch
        {
            <= 0 => LangText.GetText("Mail_Today"),
            1 => LangText.GetText("Mail_Yesterday"),
            var days => LangText.GetFormat("Mail_DaysAgo", days),
        };
    }

    // Returns the start of that day in the player's time zone.
    private static long FindMidnight(long unixTime)
        => DateTools.GetZeroToday(DateTools.ConvertDateTimeToLong_Local(DateTools.StampToDatetime(unixTime, inMilliseconds: false)));
}
