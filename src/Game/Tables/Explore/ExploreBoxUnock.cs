namespace Proj_pavik;

/// <summary>What opens a place for treasure boxes; its id is the place's number, from 1 on.</summary>
public sealed class ExploreBoxUnock : ConfigRow
{
    public int MilitaryRank;
}
