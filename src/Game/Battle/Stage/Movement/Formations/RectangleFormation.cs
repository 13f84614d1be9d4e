namespace Proj_pavik;

/// <summary>Lines the enemies of a team up in rows, from the top. With -1 columns, they stand in a single column, from the bottom.</summary>
public sealed class RectangleFormation : FormationAtion
{
    protected override Vector3 GetFormationPos(int position)
    {
        var columns = ToInt(Values[2]);
        var (line, column) = columns == 0 ? (0, position) : (position / columns, position % columns);
        return new Vector3(Values[0] * (column - (columns - 1) * 0.5f), -Values[1] * line, 0);
    }
}
