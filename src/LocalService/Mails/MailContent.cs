namespace Pavik.LocalService.Mails;

/// <summary>The content of a mail, which is the same for all accounts.</summary>
/// <param name="Form">The number of the pilot who is the sender.</param>
/// <param name="Title">The key of the title's text. The body is a key as well.</param>
/// <param name="Attachment">The attached items, each as "item_count", joined by ";".</param>
internal sealed record MailContent(int Form, string Title, string Body, string Attachment = "");
