/*
 * Answers only a question without arguments, and calls GetMailData before it counts the unread
 * mails.
 */
namespace Proj_pavik;

/// <summary>Counts the unread mails.</summary>
[RedDot(RedDotType.Mail)]
public sealed class RedDotTrigger_Mail : CountingRedDotTrigger
{
    public override int GetBadgeCount(RedDotArgsBase? args)
    {
        if (args is not null)
            return 0;
        EmailControl.I.GetMailData();
        return EmailControl.I.CountUnreadMails();
    }
}
