namespace Proj_pavik;

/// <summary>The military rank that unlocks a place for treasure boxes. The id is the number of the place, from 1 on.</summary>
public sealed class ExploreBoxUnock : ConfigRow
{
    public int MilitaryRank;
}
