using CommonGameModule.PbCommonDef;

namespace Proj_pavik;

/// <summary>A mail to the player.</summary>
public sealed class MailData
{
    /// <summary>The value of <see cref="claim_state"/> for an attachment that can be taken.</summary>
    public const int ClaimableState = 1;

    /// <summary>The value of <see cref="claim_state"/> for a taken attachment. All other values above <see cref="ClaimableState"/> mean the same.</summary>
    public const int ClaimedState = 3;

    public long id;

    /// <summary>The sender: a pilot, as a row of <see cref="PilotShowConfig"/>; 0 for the post office of the harbour.</summary>
    public int form;

    /// <summary>
    /// The text itself or, in mails from the server and from the game's first version, the key of a localised text.
    /// See <see cref="GetLocalizedText"/>.
    /// </summary>
    public string title = "";

    /// <inheritdoc cref="title"/>
    public string body = "";

    /// <summary>The attached items in the form "item_count", separated by ";".</summary>
    public string attachment = "";

    /// <summary>1 if the player has read the mail.</summary>
    public int state;

    /// <summary>When the mail was written, in milliseconds of Unix time.</summary>
    public long timeCreated;

    /// <summary>When the mail expires, in milliseconds of Unix time.</summary>
    public long timeExpired;

    public int claim_state;
    public int deleted;

    /// <summary>1 for mails that the game itself wrote.</summary>
    public int local;

    /// <summary>1 if the player has to watch a video for the attachment.</summary>
    public int isAD;

    public MailData() { }

    public MailData(PbMailEntity told)
    {
        id = told.Id;
        form = told.Form;
        title = told.Title;
        body = told.Body;
        // Damaged entries aren't stored; otherwise they would be logged again each time the mail is read.
        attachment = EmailControl.GetItemString(RewardTextParser.ParseRewards(told.Attachment, EmailControl.AttachmentSeparator, $"Mail {id}"));
        timeCreated = told.TimeCreated;
        timeExpired = told.TimeExpired;
        state = told.State != (int)PbMailState.MsNone ? 1 : 0;
        if (attachment.Length > 0)
            claim_state = told.State >= (int)PbMailState.MsClaim ? ClaimedState : ClaimableState;
    }

    /// <summary>Returns the title or body of a mail in the player's language.</summary>
    public static string GetLocalizedText(string text) => LangText.GetText(text);

    /// <summary>Copies the data of another record of the same mail. A mail that was read, taken or deleted stays so.</summary>
    public void CloneEmail(MailData other)
    {
        id = other.id;
        form = other.form;
        title = other.title;
        body = other.body;
        attachment = other.attachment;
        timeCreated = other.timeCreated;
        timeExpired = other.timeExpired;
        local = other.local;
        isAD = other.isAD;
        state = Math.Max(state, other.state);
        claim_state = attachment.Length == 0 ? 0 : Math.Max(claim_state, other.claim_state);
        deleted = Math.Max(deleted, other.deleted);
    }
}
