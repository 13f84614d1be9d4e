namespace Proj_pavik;

/// <summary>What the player has done with a mail; the names appear in the log.</summary>
public enum MailOperate
{
    修改读取状态 = 0,
    修改附件领取 = 1,
    删除邮件 = 2,
}
