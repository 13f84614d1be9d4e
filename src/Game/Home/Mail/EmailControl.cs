namespace Proj_pavik;

/// <summary>The player's mails. Those that the game writes itself are kept; the mail box that shows them is still to come.</summary>
[StandIn("home screen")]
public sealed class EmailControl : RichControlBase<EmailControl>
{
    /// <summary>The number of the last mail that the game wrote.</summary>
    public const string MailID = "MailID";

    private const int SecondsOfDay = 86_400;
    private const int Thousand = 1000;

    /// <summary>What a mail brings, as it stores it: "item_count", joined by ";".</summary>
    public static string GetItemString(IReadOnlyList<int> pairs)
        => pairs.Count % 2 == 0 ? string.Join(';', pairs.Chunk(2).Select(static pair => $"{pair[0]}_{pair[1]}")) : "";

    /// <summary>A mail by the game itself, which is not kept yet.</summary>
    /// <param name="rewards">Item and count, in turn.</param>
    /// <param name="time">In seconds.</param>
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
        TempDataManager.Instance.AddUserMailData(mails);
        return true;
    }

    private static MailData Write(long id, string titleKey, string bodyKey, IReadOnlyList<int> rewards, long time, int days) => new()
    {
        id = id,
        title = LangText.GetText(titleKey),
        body = LangText.GetText(bodyKey),
        attachment = GetItemString(rewards),
        timeCreated = time * Thousand,
        timeExpired = (time + ((long)days * SecondsOfDay)) * Thousand,
        claim_state = 1,
        local = 1,
    };
}
