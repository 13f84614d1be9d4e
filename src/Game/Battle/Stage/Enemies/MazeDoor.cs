namespace Proj_pavik;

/// <summary>Two leaves that slide out of the walls beside them. They never shut on the ship.</summary>
public sealed class MazeDoor : Component
{
    private const float SlideSeconds = 0.25f;

    // What an open door shows of each leaf.
    private const float Edge = 0.2f;

    private readonly Transform[] leaves = new Transform[2];
    private MazeRows board = null!;
    private BoxCollider block = null!;
    private char digit;
    private float openness;

    /// <param name="order">Behind the walls, which hide open leaves.</param>
    internal void Build(MazeRows itsBoard, char itsDigit, Sprite? leaf, int order)
    {
        (board, digit, block) = (itsBoard, itsDigit, GetComponent<BoxCollider>()!);
        for (var i = 0; i < leaves.Length; i++)
        {
            var face = new SceneObject("Leaf", Transform).AddComponent<SpriteRenderer>();
            (face.Sprite, face.Size, face.IsFlippedX, face.SortingOrder) = (leaf, new Vector2(board.CellSize / 2, board.CellSize), i == 0, order);
            leaves[i] = face.Transform;
        }

        Slide();
    }

    protected override void OnFrame()
    {
        var isOpen = board.IsOpen(digit) || block.ContainsPoint(StageDataManager.GetPlayerPos().AsVector2());
        var step = Time.Delta / SlideSeconds;
        var next = Math.Clamp(openness + (isOpen ? step : -step), 0, 1);
        if (next == openness)
            return;
        openness = next;
        Slide();
    }

    private void Slide()
    {
        // Whoever sees a gap may pass.
        block.Enabled = openness == 0;
        var middle = board.CellSize / 2 * (0.5f + openness * (1 - Edge));
        leaves[0].LocalPosition = new Vector3(-middle, 0, 0);
        leaves[1].LocalPosition = new Vector3(middle, 0, 0);
    }
}
