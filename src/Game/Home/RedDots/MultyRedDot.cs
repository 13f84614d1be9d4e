namespace Proj_pavik;

/// <summary>One of the red dots that a <see cref="RedDotItem_MultyID"/> combines: its kind, and the id of the thing that it stands for.</summary>
public sealed class MultyRedDot
{
    public RedDotType redDotType;

    /// <summary>The id of the thing; -1 for all things of this kind.</summary>
    public int ID = -1;

    private RDT_Args_ID? args;

    public void SetData() => args = ID == -1 ? null : new RDT_Args_ID(ID);

    public RDT_Args_ID? GetArgs() => args;
}
