using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class MailExamples : WindowExamples
{
    private const int Day = 86_400;
    private const int Bo = 2;
    private const int Oda = 3;
    private const int Fennel = 5;

    protected override IEnumerable<WindowExample> All =>
    [
        For<MailMainUI>(New),
        For<MailMainUI>(Midway, given: DeliverMails),
        For<MailUI>(Midway, [1L], DeliverMails) with { Behind = typeof(MailMainUI) },
        For<MailUI>(Midway, [3L], DeliverMails) with { Behind = typeof(MailMainUI) },
        For<MailUI>(Owner, [4L], DeliverMails) with { Behind = typeof(MailMainUI) },
    ];

    private static void DeliverMails()
    {
        var now = ServerControl.GetServerTime();
        EmailControl.I.TryAddMail(
        [
            Write(1, Bo, "Letter_Glove", "1002_10;4002_3;4003_1", age: 0, days: 30),
            Write(2, Fennel, "Letter_Wing", "4002_3", age: 3, days: 9),
            Write(3, Oda, "Letter_Welcome", "1002_50", age: 12, days: 30, isDone: true),
            Write(4, 0, "Mail_leftBehind", "4001_1;4002_1;4003_1;1066_1;1005_2;1002_5", age: 1, days: 2),
        ]);

        MailData Write(int id, int writer, string key, string holds, int age, int days, bool isDone = false) => new()
        {
            id = id,
            form = writer,
            title = key,
            body = $"{key}_Text",
            attachment = holds,
            timeCreated = (now - age * Day) * 1000L,
            timeExpired = (now + (days - age) * Day + 3600) * 1000L,
            state = isDone ? 1 : 0,
            claim_state = isDone ? MailData.TakenState : MailData.Waits,
        };
    }
}
