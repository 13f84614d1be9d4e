namespace Pavik.LocalService.Mails;

/// <summary>What an account has done with a mail; each includes those before. All but the last are what games are told.</summary>
internal enum MailState
{
    None,
    Read,
    Claimed,
    Deleted,
}
