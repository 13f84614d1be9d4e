namespace Proj_pavik;

/// <summary>Shown until the player has opened the window for gift codes for the first time.</summary>
[RedDot(RedDotType.Cdkey_NoEnter)]
public sealed class RedDotTrigger_CdkeyNoEnter : RedDotTriggerBase
{
    public override bool ShowRedDot(RedDotArgsBase? args) => SetDataManager.Instance.GetData(StrConst.Cdkey_IsEnter) == 0;
}
