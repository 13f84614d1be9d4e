namespace Proj_pavik;

/// <summary>What was done to a mail, as the log names it.</summary>
public enum MailOperate
{
    修改读取状态 = 0,
    修改附件领取 = 1,
    删除邮件 = 2,
}
