namespace Proj_pavik;

/// <summary>A supply box is free: the one that is asked for, or any.</summary>
[RedDot(RedDotType.Shop_SupplyBoxFree)]
public sealed class RedDotTrigger_Shop_SupplyBoxFree : RedDotTriggerBase
{
    private static readonly SupplyType[] Boxes = [SupplyType.Free, SupplyType.Advanced, SupplyType.Ultimate];

    public override bool ShowRedDot(RedDotArgsBase? args)
        => HomeControl.CheckJumpUI(UIEnum.SupplyBoxUI, showMessage: false)
            && (args is RDT_Args_ID one ? StoreControl.I.IsFree((SupplyType)one.ID) : Array.Exists(Boxes, StoreControl.I.IsFree));
}
