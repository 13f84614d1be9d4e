/*
 * Checks the life of a letter: adding, reading, claiming its rewards, deleting it and dropping it
 * from the record. The tests mix taps in the mail windows with direct calls to the mail control,
 * and compare the player's item counts before and after to prove that a reward is paid once.
 * Letters are dated with the server time, so the run starts at a fixed moment and restarts can let
 * days pass.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class MailTests : IDisposable
{
    private const int RepairFoamItemId = 4002;

    private static readonly DateTime Noon = new(2026, 3, 4, 12, 0, 0, DateTimeKind.Utc);

    private readonly PlayerRun player = new(Noon);

    private static EmailControl EmailControl => EmailControl.I;

    private static Cells<MailItem> MailCells => WindowActions.FindWindow<MailMainUI>()!.Cells<MailItem>("Content", nameof(MailItem));

    public void Dispose() => player.Dispose();

    [Fact]
    public void MailRewardsAreTakenOnceAndReadMailsCanBeDeleted()
    {
        // These letters get the ids 1, 2 and 3 that are used below. Together they hold 5 + 1 = 6
        // diamonds and 2 foam, and the third holds nothing.
        AddMail([Diamonds, 5], days: 3);
        AddMail([RepairFoamItemId, 2, Diamonds, 1], days: 3);
        AddMail([], days: 3);
        Assert.Equal((true, 3), (IsBadgeLit(), EmailControl.GetReadableMailCount()));
        var (diamonds, foam) = (GetOwnedCount(Diamonds), GetOwnedCount(RepairFoamItemId));

        player.Game.Press<UserStateUI>("btn_mail");
        // The window can exist before its first cell can be tapped, so both conditions are
        // awaited.
        player.Game.RunUntil(static () => WindowActions.FindWindow<MailMainUI>() is not null
            && TapHitTest.FindTapPosition(MailCells[0].gameObject) is not null);
        player.Game.Tap(MailCells[0].gameObject);
        player.Game.RunUntil(static () => WindowActions.FindWindow<MailUI>() is not null);
        player.Game.RunFrames(30);
        player.Game.Press<MailUI>("btn_get");
        player.Game.TakeRewards();
        Assert.Equal(
            (false, true),
            (WindowActions.FindWindow<MailUI>()!.Get("btn_get").ActiveInHierarchy, WindowActions.FindWindow<MailUI>()!.Get("img_claimed").ActiveInHierarchy));
        // The list behind the letter shows at once that the reward was taken.
        Assert.Equal([false, true, false], MailCells.Select(static letter => letter.Get("items").ActiveSelf));
        player.Game.Press<MailUI>("btn_exit");
        player.Game.RunUntil(static () => WindowActions.FindWindow<MailUI>() is null);
        player.Game.RunFrames(30);
        // "Clear read" must not move to where "Take all" was, because a second tap there would delete letters.
        var clear = WindowActions.FindWindow<MailMainUI>()!.Get("btn_delAll");
        var place = (clear.ActiveInHierarchy, clear.Transform.Position);
        player.Game.Press<MailMainUI>("btn_getAll");
        player.Game.TakeRewards();
        Assert.Equal(place, (true, clear.Transform.Position));
        Assert.Equal((diamonds + 6, foam + 2), (GetOwnedCount(Diamonds), GetOwnedCount(RepairFoamItemId)));
        // Nothing is left to claim, neither in bulk nor for letter 1, whose reward was taken from
        // its own window.
        Assert.False(EmailControl.TryGetAllAttachment());
        Assert.False(EmailControl.TryClaimAttachmentById([1], alsoSendRead: false));

        // The letter without a reward is still unread, so it stays.
        player.Game.Press<MailMainUI>("btn_delAll");
        player.Game.RunUntil(static () => MailCells.Count == 1);
        // An unread letter cannot be deleted. Opening it marks it as read, after which the same
        // call succeeds.
        Assert.False(EmailControl.TryDelecteMailById([3]));
        EmailControl.OpenMailById(3);
        Assert.True(EmailControl.TryDelecteMailById([3]));
        // The readable count drops to 0 while the record still holds 3, because deletion only
        // hides a letter here.
        Assert.Equal((false, 0, 3), (IsBadgeLit(), EmailControl.GetReadableMailCount(), EmailControl.GetAllMail().Count));

        // Deleted letters stay in the record as long as they could come again.
        player.CloseAndRestart(TimeSpan.FromDays(2));
        // The letters last 3 days. After 2 days they are still on record, and after 4 days in
        // total they are gone.
        Assert.Equal(3, EmailControl.GetAllMail().Count);
        player.CloseAndRestart(TimeSpan.FromDays(2));
        Assert.Empty(EmailControl.GetAllMail());
        Assert.Equal((diamonds + 6, foam + 2), (GetOwnedCount(Diamonds), GetOwnedCount(RepairFoamItemId)));
        Assert.Empty(player.Game.Errors);
    }

    [Fact]
    public void UnreadMailsComeFirstAndNoMailIsAddedTwice()
    {
        var now = ServerControl.GetServerTime();
        // Both letters are made for the same moment, and the second call also returns true, yet
        // only the one with 5 diamonds is listed below.
        Assert.True(EmailControl.TryAddMail(EmailControl.CreatNewInfinityWeekMail(now, 3, [Diamonds, 5])));
        Assert.True(EmailControl.TryAddMail(EmailControl.CreatNewInfinityWeekMail(now, 3, [Diamonds, 7])));
        EmailControl.TryAddMail(EmailControl.CreateCommentMail("a", "b", [Diamonds, 1], now - 9, days: 3));
        EmailControl.TryAddMail(EmailControl.CreateCommentMail("a", "b", [Diamonds, 2], now - 5, days: 3));
        EmailControl.OpenMailById(now * 1000);
        // The unread letters come first, the newer one (now - 5) before the older one (now - 9).
        // The weekly letter has the latest time but goes last, because it was opened.
        Assert.Equal(["1002_2", "1002_1", "1002_5"], EmailControl.GetAllMail().Values.Select(static mail => mail.attachment));
        Assert.False(EmailControl.TryAddMail([]));
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("1002_5;4002_1", "1002_5;4002_1")]
    [InlineData("1002_5;;1002;1002_-3;x_1;1002_1_1;99_1;1002_ 4;4002_99999999999", "1002_5")]
    public void InvalidEntriesInRewardTextsAreSkipped(string text, string expected)
    {
        // In the third case only the first entry survives. The other eight are empty, lack a
        // count, have a negative, spaced or oversized count, a bad id or a third part.
        Assert.Equal(expected, EmailControl.GetItemString(EmailControl.GetItemData(text)));
        // One error is logged for the whole text, not one for each bad entry: eight bad entries
        // still give 1.
        Assert.Equal(text == expected ? 0 : 1, player.Game.Errors.Count);
    }

    private static void AddMail(int[] rewards, int days)
        => EmailControl.TryAddMail(EmailControl.CreateCommentMail("Mail_leftBehind", "Mail_leftBehind_Text", rewards, ServerControl.GetServerTime(), days));

    private static bool IsBadgeLit() => RedDotCtr.I.GetBadge([RedDotType.Mail]).NeedsAttention;

    private static int GetOwnedCount(int item) => UserItemControl.I.GetItemNum(item);
}
