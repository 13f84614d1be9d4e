namespace Proj_pavik;

/// <summary>Builds the walls and doors of a maze from a plan, which is written as text.</summary>
/// <remarks>It has to come before the <see cref="MazeData"/> on the same object, which lets the rows fall into place.</remarks>
public sealed class MazeRows : Component
{
    private const char WallCharacter = '#';
    private const int SortingOrder = 10;
    private const int MinDoorPhaseCount = 2;

    /// <summary>The rows of the maze from the top: "#" is a wall, a digit from 1 on is a door, everything else is free.</summary>
    /// <remarks>Doors with the same digit open together, one digit after the other.</remarks>
    public string[] Plan = [];

    /// <summary>The size of a cell of the plan.</summary>
    public float CellSize = 12;

    /// <summary>How many seconds the doors of one digit are open, before those of the next digit open.</summary>
    public float DoorSeconds = 2;

    /// <summary>The picture of one cell of a wall.</summary>
    public Sprite? WallSprite;

    /// <summary>The picture of the right leaf of a door; the left leaf is its mirror image.</summary>
    public Sprite? DoorLeafSprite;

    /// <summary>The picture that marks the exit.</summary>
    public Sprite? ExitSprite;

    private float elapsedSeconds;
    private int doorPhaseCount;

    /// <summary>Returns whether the doors with this digit should be open now, or in so many seconds.</summary>
    public bool IsDoorOpen(char door, float later = 0) => (int)((elapsedSeconds + later) / DoorSeconds) % doorPhaseCount == door - '1';

    protected override void OnCreated()
    {
        var markers = new List<Transform>();
        for (var marker = Transform.FirstChild; marker is not null; marker = marker.NextSibling)
            markers.Add(marker);
        doorPhaseCount = Plan.SelectMany(static row => row).Where(char.IsAsciiDigit).Select(static door => door - '0').Append(MinDoorPhaseCount).Max();
        for (var i = 0; i < Plan.Length; i++)
            AddRow(i);
        // MazeData expects the arrows to be the last children.
        markers.ForEach(static marker => marker.MoveToLastSibling());
    }

    protected override void OnEnabled() => elapsedSeconds = 0;

    protected override void OnFrame() => elapsedSeconds += Time.Delta;

    private void AddRow(int place)
    {
        var row = new SceneObject($"{place}", Transform).Transform;
        row.LocalPosition = new Vector3(0, ((Plan.Length - 1) / 2f - place) * CellSize, 0);
        var plan = Plan[place];
        for (var from = 0; from < plan.Length; from++)
        {
            if (plan[from] != WallCharacter)
            {
                if (place == 0)
                    AddCellSprite(row, GetMiddleX(from, from, plan), ExitSprite);
                else if (char.IsAsciiDigit(plan[from]))
                    AddDoor(row, GetMiddleX(from, from, plan), plan[from], isUpright: plan[from - 1] != WallCharacter);
                continue;
            }

            var to = from;
            while (to + 1 < plan.Length && plan[to + 1] == WallCharacter)
                to++;
            AddWall(row, GetMiddleX(from, to, plan), (to - from + 1) * CellSize);
            for (var cell = from; cell <= to; cell++)
                AddCellSprite(row, GetMiddleX(cell, cell, plan), WallSprite);
            from = to;
        }
    }

    private float GetMiddleX(int from, int to, string plan) => (from + to + 1 - plan.Length) / 2f * CellSize;

    private BoxCollider AddWall(Transform row, float middle, float width)
    {
        var wall = new SceneObject("Wall", row) { Layer = BattleLayers.Obstacle };
        wall.Transform.LocalPosition = new Vector3(middle, 0, 0);
        var block = wall.AddComponent<BoxCollider>();
        block.Size = new Vector2(width, CellSize);
        return block;
    }

    /// <param name="isUpright">Whether the leaves come from above and below, because the way through the door leads sideways.</param>
    private void AddDoor(Transform row, float middle, char digit, bool isUpright)
    {
        var door = AddWall(row, middle, CellSize).AddComponent<MazeDoor>();
        door.Transform.EulerAngles = new Vector3(0, 0, isUpright ? 90 : 0);
        door.Build(this, digit, DoorLeafSprite, SortingOrder - 1);
    }

    private void AddCellSprite(Transform row, float middle, Sprite? sprite)
    {
        var face = new SceneObject("Face", row).AddComponent<SpriteRenderer>();
        face.Transform.LocalPosition = new Vector3(middle, 0, 0);
        face.Sprite = sprite;
        face.Kind = ImageKind.Sliced;
        face.Size = new Vector2(CellSize);
        face.SortingOrder = SortingOrder;
    }
}
