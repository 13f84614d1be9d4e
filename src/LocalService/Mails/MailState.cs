namespace Pavik.LocalService.Mails;

/// <summary>What an account has done with a mail. Each state includes the ones before it. Games know all of them except for the last.</summary>
internal enum MailState
{
    None,
    Read,
    Claimed,
    Deleted,
}
