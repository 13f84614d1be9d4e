namespace Proj_pavik;

/// <summary>A fog over the battle that is clear only around the player's ship.</summary>
public sealed class CircleFrog : Component
{
    private const float PixelsPerUnit = 100;

    public SpriteRenderer? spriteRenderer;

    /// <summary>The size of the fog, in pixels.</summary>
    public Vector2 ScreenSize = new(3000, 3000);

    /// <summary>The distance from the ship at which the fog begins.</summary>
    public float Range;

    public void Init()
    {
        // The shader draws the fog without reading the texture, so a single pixel is enough for any size.
        spriteRenderer?.Sprite ??= new Sprite(new Texture("fog", 1, 1), new Vector2(0.5f));
        spriteRenderer?.Size = ScreenSize / PixelsPerUnit;
    }

    public void Clear() => spriteRenderer?.Sprite = null;

    protected override void OnStarted() => Init();

    // In OnLateFrame, because the ship has moved by then.
    protected override void OnLateFrame() => UpdatePos(StageDataManager.GetPlayerPos());

    private void UpdatePos(Vector3 player)
    {
        if (spriteRenderer?.ShaderValues is not { } values)
            return;
        values.SetFloat("_NotMaskDistance", Range);
        values.SetFloat("_CenterX", player.X);
        values.SetFloat("_CenterY", player.Y);
    }
}
