namespace Proj_pavik;

/// <summary>A pickup: it drifts until the player's ship comes near, then flies to it.</summary>
public class AutoMove : Component
{
    /// <summary>A row of <see cref="BattleItem"/>, or 9 and the row of a ship to try. Whoever makes the pickup sets it at once.</summary>
    public int itemID;

    public SpriteRenderer? spriteRenderer;

    /// <summary>The ring around the picture.</summary>
    public SceneObject? quan;

    /// <summary>The trail on the way to the player.</summary>
    public SceneObject? xifutuowei;

    /// <summary>Holds the effect that some items show in place of the picture.</summary>
    public Transform? EffectParent;

    /// <summary>Marks a ship to try.</summary>
    public SceneObject? Trial;

    public StarsIn3D? StarsIn;

    /// <summary>Fades the pickup near its end.</summary>
    public TransparencyGroup? group;

    /// <summary>Seconds until a pickup with a random buff offers another.</summary>
    public float ChangeTime = 2;

    private bool isCollected;

    /// <summary>What it does to the ship that takes it; none for gold.</summary>
    public BattleItem? sTRItem { get; protected set; }

    /// <summary>False for whoever comes second.</summary>
    public bool TryCollect() => !isCollected && (isCollected = true);
}
