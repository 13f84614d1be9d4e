namespace Proj_pavik;

/// <summary>The base of triggers that can be asked about one thing, such as a ship, or about all things of their kind.</summary>
public abstract class ItemRedDotTrigger : RedDotTriggerBase
{
    public sealed override bool ShowRedDot(RedDotArgsBase? args) => args is RDT_Args_ID one ? CheckById(one.ID) : CheckAny();

    protected static bool CanPay(int[]? price) => price is not null && UserItemControl.I.IsItemEnough(price);

    protected abstract bool CheckById(int id);

    protected abstract bool CheckAny();
}
