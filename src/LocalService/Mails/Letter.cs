namespace Pavik.LocalService.Mails;

/// <summary>What a mail says, whoever gets it.</summary>
/// <param name="Form">The pilot who writes.</param>
/// <param name="Title">The key of a text, like the body.</param>
/// <param name="Attachment">"item_count", joined by ";".</param>
internal sealed record Letter(int Form, string Title, string Body, string Attachment = "");
