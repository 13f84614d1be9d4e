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

    /// <summary>Fills a field of a wall.</summary>
    public Sprite? Stone;

    /// <summary>Marks the way out.</summary>
    public Sprite? Exit;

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
            {
                if (place == 0)
                    AddFace(row, MiddleOf(from, from, plan), Exit);
                continue;
            }

            var to = from;
            while (to + 1 < plan.Length && plan[to + 1] == Wall)
                to++;
            AddWall(row, MiddleOf(from, to, plan), (to - from + 1) * CellSize);
            for (; from <= to; from++)
                AddFace(row, MiddleOf(from, from, plan), Stone);
            from = to;
        }
    }

    private float MiddleOf(int from, int to, string plan) => (from + to + 1 - plan.Length) / 2f * CellSize;

    private void AddWall(Transform row, float middle, float width)
    {
        var wall = new SceneObject("Wall", row) { Layer = BattleLayers.Obstacle };
        wall.Transform.LocalPosition = new Vector3(middle, 0, 0);
        wall.AddComponent<BoxCollider>().Size = new Vector2(width, CellSize);
    }

    private void AddFace(Transform row, float middle, Sprite? sprite)
    {
        var face = new SceneObject("Face", row).AddComponent<SpriteRenderer>();
        face.Transform.LocalPosition = new Vector3(middle, 0, 0);
        (face.Sprite, face.Kind, face.Size, face.SortingOrder) = (sprite, ImageKind.Sliced, new Vector2(CellSize), SortingOrder);
    }
}
