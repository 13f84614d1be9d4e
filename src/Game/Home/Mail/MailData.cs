using CommonGameModule.PbCommonDef;

namespace Proj_pavik;

/// <summary>A mail to the player.</summary>
public sealed class MailData
{
    /// <summary>For <see cref="claim_state"/>: the attachment waits to be taken.</summary>
    public const int Waits = 1;

    /// <summary>For <see cref="claim_state"/>; so is everything above <see cref="Waits"/>.</summary>
    public const int IsTaken = 3;

    public long id;

    /// <summary>The pilot who writes, as a row of <see cref="PilotShowConfig"/>; 0 for the harbour's post.</summary>
    public int form;

    /// <summary>As it is shown; or the key of a text, when the server wrote it or the game's first version. See <see cref="Read"/>.</summary>
    public string title = "";

    /// <inheritdoc cref="title"/>
    public string body = "";

    /// <summary>"item_count", joined by ";".</summary>
    public string attachment = "";

    /// <summary>1 once it was read.</summary>
    public int state;

    /// <summary>In milliseconds of Unix time.</summary>
    public long timeCreated;

    /// <inheritdoc cref="timeCreated"/>
    public long timeExpired;

    public int claim_state;
    public int deleted;

    /// <summary>1 for mails that the game itself wrote.</summary>
    public int local;

    /// <summary>1 where the attachment is for watching a video.</summary>
    public int isAD;

    public MailData() { }

    public MailData(PbMailEntity told)
    {
        (id, form, title, body) = (told.Id, told.Form, told.Title, told.Body);
        // Written anew without what is damaged, so that the log has one line of it.
        attachment = EmailControl.GetItemString(RewardText.Read(told.Attachment, EmailControl.Separator, $"Mail {id}"));
        (timeCreated, timeExpired) = (told.TimeCreated, told.TimeExpired);
        state = told.State != (int)PbMailState.MsNone ? 1 : 0;
        claim_state = attachment.Length == 0 ? 0 : told.State >= (int)PbMailState.MsClaim ? IsTaken : Waits;
    }

    /// <summary>Its title or body in the player's language.</summary>
    public static string Read(string text) => LangText.GetText(text);

    /// <summary>Takes over what another record of the same mail says. What was read, taken or deleted stays so.</summary>
    public void CloneEmail(MailData other)
    {
        (id, form, title, body, attachment) = (other.id, other.form, other.title, other.body, other.attachment);
        (timeCreated, timeExpired, local, isAD) = (other.timeCreated, other.timeExpired, other.local, other.isAD);
        state = Math.Max(state, other.state);
        claim_state = attachment.Length == 0 ? 0 : Math.Max(claim_state, other.claim_state);
        deleted = Math.Max(deleted, other.deleted);
    }
}
