namespace Proj_pavik;

/// <summary>A badge for a single thing, such as one ship. It is hidden until its id is set.</summary>
public sealed class RedDotItem_ByID : RedDotItemBase
{
    public int ID;

    /// <summary>Whether the template sets the id, so that the badge can show from the start.</summary>
    public bool AutoReg;

    private RDT_Args_ID? args;

    /// <summary>To be called whenever the cell with this badge shows another thing.</summary>
    public void SetID(int id)
    {
        if (args is null)
        {
            args = new RDT_Args_ID(id);
            RedDotCtr.I.RegisterRedDot(redDotTypes, this);
        }

        ID = id;
        args.ID = id;
        CheckRedDot();
    }

    protected override RedDotBadge GetBadge() => args is null ? RedDotBadge.None : RedDotCtr.I.GetBadge(redDotTypes, args);

    protected override void OnCreated()
    {
        if (AutoReg)
            SetID(ID);
        else if (args is null)
            CheckRedDot();
    }

    protected override void OnStarted() { }
}
