namespace Proj_pavik;

/// <summary>One of the things that a <see cref="RedDotItem_MultyID"/> shows.</summary>
public sealed class MultyRedDot
{
    public RedDotType redDotType;

    /// <summary>-1 for all of that kind.</summary>
    public int ID = -1;

    private RDT_Args_ID? args;

    public void SetData() => args = ID == -1 ? null : new RDT_Args_ID(ID);

    public RDT_Args_ID? GetArgs() => args;
}
