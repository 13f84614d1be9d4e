/*
 * Lists examples of the mailbox and of single mails opened over it. DeliverMails hands four mails
 * of different age, writer and contents to the shared EmailControl, and the window arguments 1, 3
 * and 4 pick mails by the ids given there. Times are set relative to the server's clock, so the
 * mails keep their age whenever the examples run.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class MailExamples : WindowExamples
{
    private const int SecondsPerDay = 86_400;
    private const int BoPilotId = 2;
    private const int OdaPilotId = 3;
    private const int FennelPilotId = 5;

    protected override IEnumerable<WindowExample> All =>
    [
        For<MailMainUI>(Beginner),
        For<MailMainUI>(Midway, given: DeliverMails),
        For<MailUI>(Midway, [1L], DeliverMails) with { BackgroundWindow = typeof(MailMainUI) },
        For<MailUI>(Midway, [3L], DeliverMails) with { BackgroundWindow = typeof(MailMainUI) },
        For<MailUI>(MaxedOut, [4L], DeliverMails) with { BackgroundWindow = typeof(MailMainUI) },
    ];

    private static void DeliverMails()
    {
        // Read once and captured by CreateMail, so the four mails share one moment.
        var now = ServerControl.GetServerTime();
        EmailControl.I.TryAddMail(
        [
            CreateMail(1, BoPilotId, "Letter_Glove", "1002_10;4002_3;4003_1", age: 0, days: 30),
            CreateMail(2, FennelPilotId, "Letter_Wing", "4002_3", age: 3, days: 9),
            CreateMail(3, OdaPilotId, "Letter_Welcome", "1002_50", age: 12, days: 30, isDone: true),
            CreateMail(4, 0, "Mail_leftBehind", "4001_1;4002_1;4003_1;1066_1;1005_2;1002_5", age: 1, days: 2),
        ]);

        // Turns ages in days into times in milliseconds, where `days` counts from the sending and
        // not from now. Mail 2, with age 3 and days 9, was sent three days ago and expires in six
        // days and one hour. That hour keeps the time left just above a whole number of days. A
        // mail that is done gets both its state and its claim state changed, so the two agree.
        MailData CreateMail(int id, int writer, string key, string holds, int age, int days, bool isDone = false) => new()
        {
            id = id,
            form = writer,
            title = key,
            body = $"{key}_Text",
            attachment = holds,
            timeCreated = (now - age * SecondsPerDay) * 1000L,
            timeExpired = (now + (days - age) * SecondsPerDay + 3600) * 1000L,
            state = isDone ? 1 : 0,
            claim_state = isDone ? MailData.ClaimedState : MailData.ClaimableState,
        };
    }
}
