namespace Proj_pavik;

/// <summary>The player has never looked where gift codes are entered.</summary>
[RedDot(RedDotType.Cdkey_NoEnter)]
public sealed class RedDotTrigger_CdkeyNoEnter : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => SetDataManager.Instance.GetData(StrConst.Cdkey_IsEnter) == 0;
}
