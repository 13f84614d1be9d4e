namespace Proj_pavik;

/// <summary>A door in a maze, whose two leaves slide into the walls beside it. It does not close while the player's ship is in it.</summary>
public sealed class MazeDoor : Component
{
    private const float SlideSeconds = 0.25f;

    // The share of each leaf that is still visible when the door is open.
    private const float VisibleLeafShare = 0.2f;

    private readonly Transform[] doorLeaves = new Transform[2];
    private MazeRows mazeRows = null!;
    private BoxCollider blockingCollider = null!;
    private char doorDigit;
    private float openness;

    /// <param name="order">The drawing order: the leaves are drawn behind the walls, so that the walls hide them when the door is open.</param>
    internal void Build(MazeRows itsBoard, char itsDigit, Sprite? leaf, int order)
    {
        mazeRows = itsBoard;
        doorDigit = itsDigit;
        blockingCollider = GetComponent<BoxCollider>()!;
        for (var i = 0; i < doorLeaves.Length; i++)
        {
            var face = new SceneObject("Leaf", Transform).AddComponent<SpriteRenderer>();
            face.Sprite = leaf;
            face.Size = new Vector2(mazeRows.CellSize / 2, mazeRows.CellSize);
            face.IsFlippedX = i == 0;
            face.SortingOrder = order;
            doorLeaves[i] = face.Transform;
        }

        UpdateLeafPositions();
    }

    protected override void OnFrame()
    {
        var isOpen = mazeRows.IsDoorOpen(doorDigit) || blockingCollider.ContainsPoint(StageDataManager.GetPlayerPos().AsVector2());
        var step = Time.Delta / SlideSeconds;
        var next = Math.Clamp(openness + (isOpen ? step : -step), 0, 1);
        if (next == openness)
            return;
        openness = next;
        UpdateLeafPositions();
    }

    private void UpdateLeafPositions()
    {
        // The ship can pass as soon as there is a gap.
        blockingCollider.Enabled = openness == 0;
        var middle = mazeRows.CellSize / 2 * (0.5f + openness * (1 - VisibleLeafShare));
        doorLeaves[0].LocalPosition = new Vector3(-middle, 0, 0);
        doorLeaves[1].LocalPosition = new Vector3(middle, 0, 0);
    }
}
