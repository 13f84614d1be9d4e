namespace Proj_pavik;

/// <summary>What a level of the medal pass asks for; the rows stand in the order of the levels.</summary>
/// <remarks>Nothing reads Lv.</remarks>
public sealed class MedalExp : ConfigRow
{
    public int Lv;
    public int Exp;
}
