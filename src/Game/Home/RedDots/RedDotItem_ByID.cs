namespace Proj_pavik;

/// <summary>A badge for one thing of its kinds, such as a ship; hidden until it knows which.</summary>
public sealed class RedDotItem_ByID : RedDotItemBase
{
    public int ID;

    /// <summary>It knows from the start.</summary>
    public bool AutoReg;

    private RDT_Args_ID? args;

    /// <summary>To be called whenever its cell shows another one.</summary>
    public void SetID(int id)
    {
        if (args is null)
        {
            args = new RDT_Args_ID(id);
            RedDotCtr.I.RegisterRedDot(redDotTypes, this);
        }

        args.ID = ID = id;
        CheckRedDot();
    }

    protected override RedDotSign GetSign() => args is null ? RedDotSign.None : RedDotCtr.I.GetSign(redDotTypes, args);

    protected override void OnCreated()
    {
        if (AutoReg)
            SetID(ID);
        else if (args is null)
            CheckRedDot();
    }

    protected override void OnStarted() { }
}
