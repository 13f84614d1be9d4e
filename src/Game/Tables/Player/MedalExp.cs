namespace Proj_pavik;

/// <summary>The experience that a level of the season pass needs. The rows stand in the order of the levels.</summary>
/// <remarks>Nothing reads Lv.</remarks>
public sealed class MedalExp : ConfigRow
{
    public int Lv;
    public int Exp;
}
