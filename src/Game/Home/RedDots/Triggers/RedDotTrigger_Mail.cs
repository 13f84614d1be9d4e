namespace Proj_pavik;

/// <summary>A mail waits to be read.</summary>
[RedDot(RedDotType.Mail)]
public sealed class RedDotTrigger_Mail : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args)
    {
        if (args is not null)
            return false;
        EmailControl.I.GetMailData();
        return EmailControl.I.CheckUnReadedMail();
    }
}
