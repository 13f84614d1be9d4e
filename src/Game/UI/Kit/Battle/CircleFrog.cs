namespace Proj_pavik;

/// <summary>A fog over the battle that is clear only around the player's ship.</summary>
public sealed class CircleFrog : Component
{
    private const float PixelsPerUnit = 100;

    public SpriteRenderer? spriteRenderer;

    /// <summary>In pixels, as for any sprite.</summary>
    public Vector2 ScreenSize = new(3000, 3000);

    /// <summary>How far from the ship the fog begins.</summary>
    public float Range;

    public void Init()
    {
        // The shader makes the fog itself and reads no pixels: one will do for any size.
        spriteRenderer?.Sprite ??= new Sprite(new Texture("fog", 1, 1), new Vector2(0.5f));
        spriteRenderer?.Size = ScreenSize / PixelsPerUnit;
    }

    public void Clear() => spriteRenderer?.Sprite = null;

    protected override void OnStarted() => Init();

    // The ship has moved by then.
    protected override void OnLateFrame() => UpdatePos(StageDataManager.GetPlayerPos());

    private void UpdatePos(Vector3 player)
    {
        if (spriteRenderer?.Values is not { } values)
            return;
        values.SetFloat("_NotMaskDistance", Range);
        values.SetFloat("_CenterX", player.X);
        values.SetFloat("_CenterY", player.Y);
    }
}
