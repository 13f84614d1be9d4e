namespace Proj_pavik;

/// <summary>A pickup: it drifts until the player's ship comes near, then flies to it.</summary>
public partial class AutoMove : Component
{
    private const int MinDriftAngle = 250;
    private const int MaxDriftAngle = 289;
    private const float FadeDelaySeconds = 0.8f;
    private const float PickupWidth = 10;

    // Overlapping pickups move apart, by so many units a second for each unit of their overlap.
    private const float SeparationFactor = 4;

    /// <summary>A row of <see cref="BattleItem"/>, or 9 followed by the row of a ship to try. It has to be set before the first frame.</summary>
    public int itemID;

    public SpriteRenderer? spriteRenderer;

    /// <summary>The ring around the picture.</summary>
    public SceneObject? quan;

    /// <summary>The trail on the way to the player.</summary>
    public SceneObject? xifutuowei;

    /// <summary>The parent of the effect that some items show instead of a picture.</summary>
    public Transform? EffectParent;

    /// <summary>The mark of a pickup that offers a ship to try.</summary>
    public SceneObject? Trial;

    public StarsIn3D? StarsIn;

    /// <summary>Lets the pickup fade before it disappears.</summary>
    public TransparencyGroup? group;

    /// <summary>How many seconds a pickup offers a random buff before it changes to another one.</summary>
    public float ChangeTime = 2;

    /// <summary>Whether the pickup has begun to fly to the player. From then on, the distance does not matter any more.</summary>
    protected bool StartFollow;

    private float speed;
    private float time;
    private Vector2 driftDir;
    private bool isCollected;

    /// <summary>The row that says what the pickup does to the ship; null for gold.</summary>
    public BattleItem? sTRItem { get; protected set; }

    protected static ConstSettingConfig Constants => ConfigMgr.Instance.constSettingConfig;

    protected static bool IsPlayerAlive => StageDataManager.RuntimePlayer is { } player && !player.IsDie();

    /// <summary>How quickly the pickup becomes faster on its way to the player.</summary>
    protected virtual int AttractionAcceleration => Constants.ItemAttractSpeed;

    /// <summary>From which distance pickups fly to the player. A battle action can change it for this battle.</summary>
    private static int AttractionDistance => StageConstData.ItemAttractDis > 0 ? StageConstData.ItemAttractDis : Constants.ItemAttractDis;

    /// <summary>Returns true only for the first call, so that the pickup is collected only once.</summary>
    public bool TryCollect()
    {
        if (isCollected)
            return false;
        isCollected = true;
        return true;
    }

    protected override void OnStarted()
    {
        sTRItem = BattleItemDictionary.GetNewParam(itemID);
        group ??= GetComponent<TransparencyGroup>();
        Trial?.SetActive(false);
        InitPickupContent();
        quan?.SetActive(spriteRenderer?.Enabled ?? false);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Utils_Random.GetRandom(MinDriftAngle, MaxDriftAngle)));
        driftDir = new Vector2(cos, sin);
    }

    protected override void OnFrame()
    {
        UpdateLifetime();
        if (IsPlayerAlive && (StartFollow || Vector3.Distance(Transform.Position, StageDataManager.GetPlayerPos()) < AttractionDistance))
        {
            StartFollow = true;
            xifutuowei?.SetActive(true);
            FlyTowardsPlayer();
        }
        else
        {
            xifutuowei?.SetActive(false);
            Drift();
        }

        UpdateOfferedBuff();
    }

    /// <summary>Lets the pickup fade and disappear when its time is over.</summary>
    protected void UpdateLifetime()
    {
        time += Time.Delta;
        if (group is { Enabled: false } && time >= Constants.ballteDropTime - Constants.battleDropEnd + FadeDelaySeconds)
        {
            group.CheckSpritesAndParticles(Transform);
            group.Enabled = true;
        }

        if (time >= Constants.ballteDropTime)
            SceneObject.Destroy();
    }

    /// <summary>Moves the pickup one step towards the player's ship, faster and faster. Returns the length of the step.</summary>
    protected float FlyTowardsPlayer()
    {
        speed = Math.Clamp(speed + AttractionAcceleration * Time.Delta * 5, 0, 2 * AttractionAcceleration);
        var way = StageDataManager.GetPlayerPos() - Transform.Position;
        var distance = way.Length();
        var step = Math.Min(speed * Time.Delta, distance);
        if (step > 0)
            Transform.Position += way * (step / distance);
        return step;
    }

    private void Drift()
    {
        var place = Transform.Position;
        place += new Vector3(driftDir * (Time.Delta * (driftDir.Y > 0 ? Constants.ItemMoveUpSpeed : Constants.ItemMoveSpeed)), 0);
        place.X += GetSeparationOffset(place) * SeparationFactor * Time.Delta;
        var field = GlobalConstData.MoveRectSize;
        (place.X, driftDir.X) = BounceOffEdge(place.X, driftDir.X, field.X);
        (place.Y, driftDir.Y) = BounceOffEdge(place.Y, driftDir.Y, field.Y);
        Transform.Position = place;
    }

    // Overlapping pickups push each other aside; otherwise, only the upper one would be seen.
    private float GetSeparationOffset(Vector3 place)
    {
        var way = 0f;
        for (var next = Transform.Parent?.FirstChild; next is not null; next = next.NextSibling)
        {
            var overlap = PickupWidth - Vector3.Distance(place, next.Position);
            // Gold (itemID 0) may be hidden, because all of it looks alike.
            if (overlap > 0 && next != Transform && next.GetComponent<AutoMove>() is { itemID: not 0 })
                way += place.X < next.Position.X ? -overlap : overlap;
        }

        return way;
    }

    private static (float Place, float Direction) BounceOffEdge(float place, float direction, float edge)
        => Math.Abs(place) <= edge ? (place, direction) : (MathF.CopySign(edge, place), -MathF.CopySign(direction, place));
}
