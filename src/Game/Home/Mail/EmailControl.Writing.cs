namespace Proj_pavik;

/// <content>What the game writes itself, and what mails hold.</content>
public sealed partial class EmailControl
{
    /// <summary>The number of the last mail that the game wrote.</summary>
    public const string MailID = "MailID";

    /// <summary>Stands between the things that a mail holds.</summary>
    public const char Separator = ';';

    private const int SecondsOfDay = 86_400;
    private const int Thousand = 1000;

    /// <summary>What a mail brings, as it stores it.</summary>
    /// <param name="pairs">Items and counts by turns.</param>
    public static string GetItemString(IReadOnlyList<int> pairs)
        => pairs.Count % 2 == 0 ? string.Join(Separator, pairs.Chunk(2).Select(static pair => $"{pair[0]}_{pair[1]}")) : "";

    /// <inheritdoc cref="GetItemString(IReadOnlyList{int})"/>
    public static string GetItemString(IEnumerable<UserItemData> items) => GetItemString([.. items.SelectMany(static item => (int[])[item.ID, item.Num])]);

    public static List<UserItemData> GetItemData(string attachment) => RewardText.Read(attachment, Separator, "A mail");

    /// <summary>A mail by the game itself, which is not kept yet.</summary>
    /// <param name="rewards">Items and counts by turns.</param>
    /// <param name="time">In seconds of Unix time.</param>
    public MailData CreateCommentMail(string titleKey, string bodyKey, IReadOnlyList<int> rewards, long time, int days)
    {
        PlayDataControl.I.AddData(MailID, 1);
        return Write(PlayDataControl.I.GetData(MailID), titleKey, bodyKey, rewards, time, days);
    }

    /// <summary>The week's mail of the newer ladder, one for each time.</summary>
    /// <inheritdoc cref="CreateCommentMail"/>
    public List<MailData> CreatNewInfinityWeekMail(long time, int days, IReadOnlyList<int> rewards)
        => [Write(time * Thousand, "NIRankMailTitle", "NIRankMailBody", rewards, time, days)];

    /// <summary>Keeps a mail, unless there is one with its number.</summary>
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
        I.TryAddMail(new MailData { id = now, title = "test1", body = "body", timeCreated = now * Thousand, timeExpired = (now + SecondsOfDay) * Thousand, local = 1 });
    }

    private static MailData Write(long id, string titleKey, string bodyKey, IReadOnlyList<int> rewards, long time, int days)
    {
        var attachment = GetItemString(rewards);
        return new MailData
        {
            id = id,
            title = LangText.GetText(titleKey),
            body = LangText.GetText(bodyKey),
            attachment = attachment,
            timeCreated = time * Thousand,
            timeExpired = (time + ((long)days * SecondsOfDay)) * Thousand,
            claim_state = attachment.Length == 0 ? 0 : MailData.Waits,
            local = 1,
        };
    }
}
