namespace Proj_pavik;

/// <content>Creates the mails that the game itself writes, and the texts for their attachments.</content>
public sealed partial class EmailControl
{
    /// <summary>The key under which the id of the last mail from the game itself is saved.</summary>
    public const string MailID = "MailID";

    /// <summary>The separator between the items of an attachment.</summary>
    public const char AttachmentSeparator = ';';

    private const int SecondsPerDay = 86_400;
    private const int MillisecondsPerSecond = 1000;

    /// <summary>Writes the items of an attachment in the form in which a mail stores them.</summary>
    /// <param name="pairs">Pairs of item id and count.</param>
    public static string GetItemString(IReadOnlyList<int> pairs)
        => pairs.Count % 2 == 0 ? string.Join(AttachmentSeparator, pairs.Chunk(2).Select(static pair => $"{pair[0]}_{pair[1]}")) : "";

    /// <inheritdoc cref="GetItemString(IReadOnlyList{int})"/>
    public static string GetItemString(IEnumerable<UserItemData> items) => GetItemString([.. items.SelectMany(static item => (int[])[item.ID, item.Num])]);

    public static List<UserItemData> GetItemData(string attachment) => RewardTextParser.ParseRewards(attachment, AttachmentSeparator, "A mail");

    /// <summary>Creates a mail from the game itself. The caller has to add it to the player's mails.</summary>
    /// <param name="rewards">Pairs of item id and count.</param>
    /// <param name="time">When the mail was written, in seconds of Unix time.</param>
    public MailData CreateCommentMail(string titleKey, string bodyKey, IReadOnlyList<int> rewards, long time, int days)
    {
        PlayDataControl.I.AddData(MailID, 1);
        return CreateMail(PlayDataControl.I.GetData(MailID), titleKey, bodyKey, rewards, time, days);
    }

    /// <summary>Creates the weekly mail of the ladder. Its id is made from the time, so there is only one mail for each time.</summary>
    /// <inheritdoc cref="CreateCommentMail"/>
    public List<MailData> CreatNewInfinityWeekMail(long time, int days, IReadOnlyList<int> rewards)
        => [CreateMail(time * MillisecondsPerSecond, "NIRankMailTitle", "NIRankMailBody", rewards, time, days)];

    /// <summary>Adds a mail and saves it, unless there already is one with the same id.</summary>
    public bool TryAddMail(MailData? mail) => mail is not null && TryAddMail([mail]);

    /// <inheritdoc cref="TryAddMail(MailData?)"/>
    public bool TryAddMail(List<MailData> mails)
    {
        if (mails.Count == 0)
            return false;
        Rewards.AddUserMailData(mails);
        RedDotCtr.I.NotifyAll(RedDotType.Mail);
        return true;
    }

    private static void DebugAddTestMail()
    {
        var now = ServerControl.GetServerTime();
        I.TryAddMail(new MailData
        {
            id = now,
            title = "test1",
            body = "body",
            timeCreated = now * MillisecondsPerSecond,
            timeExpired = (now + SecondsPerDay) * MillisecondsPerSecond,
            local = 1,
        });
    }

    private static MailData CreateMail(long id, string titleKey, string bodyKey, IReadOnlyList<int> rewards, long time, int days)
    {
        var attachment = GetItemString(rewards);
        return new MailData
        {
            id = id,
            title = LangText.GetText(titleKey),
            body = LangText.GetText(bodyKey),
            attachment = attachment,
            timeCreated = time * MillisecondsPerSecond,
            timeExpired = (time + ((long)days * SecondsPerDay)) * MillisecondsPerSecond,
            claim_state = attachment.Length == 0 ? 0 : MailData.ClaimableState,
            local = 1,
        };
    }
}
