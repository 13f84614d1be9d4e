namespace Proj_pavik;

/// <summary>Builds the walls of a maze out of its plan. It stands before the <see cref="MazeData"/> that drops them into place.</summary>
public sealed class MazeRows : Component
{
    private const char Wall = '#';
    private const int SortingOrder = 10;

    /// <summary>From the top; "#" is a wall, everything else a way.</summary>
    public string[] Plan = [];

    /// <summary>Of a field of the plan.</summary>
    public float CellSize = 12;

    /// <summary>Is stretched over walls that join.</summary>
    public Sprite? Stone;

    protected override void OnCreated()
    {
        var markers = new List<Transform>();
        for (var marker = Transform.FirstChild; marker is not null; marker = marker.NextSibling)
            markers.Add(marker);
        for (var i = 0; i < Plan.Length; i++)
            AddRow(i);
        // Arrows come last.
        markers.ForEach(static marker => marker.MoveToLast());
    }

    private void AddRow(int place)
    {
        var row = new SceneObject($"{place}", Transform).Transform;
        row.LocalPosition = new Vector3(0, ((Plan.Length - 1) / 2f - place) * CellSize, 0);
        var plan = Plan[place];
        for (var from = 0; from < plan.Length; from++)
        {
            if (plan[from] != Wall)
                continue;
            var to = from;
            while (to + 1 < plan.Length && plan[to + 1] == Wall)
                to++;
            AddWall(row, (from + to + 1 - plan.Length) / 2f * CellSize, (to - from + 1) * CellSize);
            from = to;
        }
    }

    private void AddWall(Transform row, float middle, float width)
    {
        var wall = new SceneObject("Wall", row) { Layer = BattleLayers.Obstacle };
        wall.Transform.LocalPosition = new Vector3(middle, 0, 0);
        wall.AddComponent<BoxCollider>().Size = new Vector2(width, CellSize);
        var face = wall.AddComponent<SpriteRenderer>();
        (face.Sprite, face.Kind, face.Size, face.SortingOrder) = (Stone, ImageKind.Sliced, new Vector2(width, CellSize), SortingOrder);
    }
}
