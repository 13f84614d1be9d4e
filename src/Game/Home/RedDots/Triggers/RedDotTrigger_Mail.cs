namespace Proj_pavik;

/// <summary>Mails that wait to be read.</summary>
[RedDot(RedDotType.Mail)]
public sealed class RedDotTrigger_Mail : RedDotCounter
{
    public override int CountRedDot(RedDotArgsBase? args)
    {
        if (args is not null)
            return 0;
        EmailControl.I.GetMailData();
        return EmailControl.I.CountUnReadedMail();
    }
}
