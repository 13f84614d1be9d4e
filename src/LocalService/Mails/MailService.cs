using System.Text.Json;
using CommonGameModule.PbCommonDef;
using Pavik.LocalService.Accounts;

namespace Pavik.LocalService.Mails;

/// <summary>The mails of the accounts. Each account gets a welcome mail, and every Sunday all accounts get the same letter.</summary>
internal sealed class MailService
{
    /// <summary>The id of the welcome mail. The letters of the Sundays have the ids after it. Games use other ids for their own mails.</summary>
    private const long WelcomeMailId = 1_000_000_000;

    private const string FileName = "Mails.json";
    private static readonly TimeSpan Week = TimeSpan.FromDays(7);
    private static readonly TimeSpan MailLifetime = TimeSpan.FromDays(30);

    // The weekly letters come at noon in UTC, when it is Sunday in nearly all time zones.
    private static readonly DateTimeOffset FirstSunday = new(1970, 1, 4, 12, 0, 0, TimeSpan.Zero);

    private readonly AccountDatabase accounts;
    private readonly TimeProvider clock;
    private readonly MailContent? welcomeMail;
    private readonly MailContent[] sundayMails;

    /// <param name="folder">The folder with the file of letters.</param>
    public MailService(AccountDatabase accounts, TimeProvider clock, string? folder)
    {
        this.accounts = accounts;
        this.clock = clock;
        var file = ShippedFileReader.ReadFile(folder, FileName);
        welcomeMail = FindProperty(file, "welcome") is { } first ? ShippedFileReader.ReadEntry<MailContent>(first, FileName) : null;
        sundayMails = ShippedFileReader.ReadEntries<MailContent>(FindProperty(file, "sundays"), FileName);
    }

    /// <returns>The mails that the account has not deleted and that have not expired, the newest first.</returns>
    public PbMailEntity[] GetMails(long uid)
    {
        var states = accounts.LoadMailStates(uid);
        var mails = GetDeliveredMails(accounts.GetOrSetMailStartTime(uid)).Where(mail => states.GetValueOrDefault(mail.Id) != MailState.Deleted).ToArray();
        foreach (var mail in mails)
            mail.State = (int)states.GetValueOrDefault(mail.Id);
        return mails;
    }

    /// <summary>Changes the state of these mails. Ids of mails that the account does not have are ignored.</summary>
    public void SetMailStates(long uid, IEnumerable<long> ids, MailState state)
        => accounts.SaveMailStates(uid, ids.Intersect(GetMails(uid).Select(static mail => mail.Id)), state);

    private static JsonElement? FindProperty(JsonElement? file, string name)
        => file is { ValueKind: JsonValueKind.Object } all && all.TryGetProperty(name, out var found) ? found : null;

    private static PbMailEntity CreateMail(long id, MailContent letter, DateTimeOffset time) => new()
    {
        Id = id,
        Form = letter.Form,
        Title = letter.Title,
        Body = letter.Body,
        Attachment = letter.Attachment,
        TimeCreated = time.ToUnixTimeMilliseconds(),
        TimeExpired = (time + MailLifetime).ToUnixTimeMilliseconds(),
    };

    private IEnumerable<PbMailEntity> GetDeliveredMails(DateTimeOffset begin)
    {
        var now = clock.GetUtcNow();
        for (var week = (long)((now - FirstSunday) / Week); sundayMails.Length > 0 && week >= 0; week--)
        {
            var sunday = FirstSunday + week * Week;
            if (sunday < begin || sunday + MailLifetime <= now)
                break;
            yield return CreateMail(WelcomeMailId + 1 + week, sundayMails[week % sundayMails.Length], sunday);
        }

        if (welcomeMail is not null && begin + MailLifetime > now)
            yield return CreateMail(WelcomeMailId, welcomeMail, begin);
    }
}
