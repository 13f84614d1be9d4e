namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows beside the player's ship by how many points the player leads or is behind. It appears when one of the two players takes the lead, and fades out after a moment.</summary>
public sealed class MatchLead : Component
{
    private const float Seconds = 2;
    private const float FadeSeconds = 0.4f;

    /// <summary>The distance from the middle of the ship to the middle of the text.</summary>
    private const float Distance = 220;

    private const float LastPlace = 400;

    public CanvasGroup Group = null!;
    public Text Number = null!;
    public SceneObject Ahead = null!;
    public SceneObject Behind = null!;
    public Color AheadColor = Color.White;
    public Color BehindColor = Color.White;

    private int leader;
    private int lead;
    private int written;
    private float left;

    /// <param name="points">By how many points the player leads. Below 0, the opponent leads.</param>
    public void Show(int points)
    {
        lead = points;
        if (Math.Sign(points) == leader)
            return;
        leader = Math.Sign(points);
        left = leader == 0 ? 0 : Seconds + FadeSeconds;
        Ahead.SetActive(leader > 0);
        Behind.SetActive(leader < 0);
        Number.Color = leader > 0 ? AheadColor : BehindColor;
    }

    protected override void OnCreated() => Group.Alpha = 0;

    protected override void OnFrame()
    {
        left = Math.Max(0, left - Time.Delta);
        Group.Alpha = Math.Min(1, left / FadeSeconds);
        if (left <= 0)
            return;
        if (lead != written)
        {
            written = lead;
            Number.Content = Utils_String.GetFullNumber(Math.Abs(lead));
        }

        if (BattleScreen.ToInterface(StageDataManager.GetPlayerPos()) is not { } seen || Transform.Parent is not { } field)
            return;
        var ship = field.ToLocalPoint(seen);
        // Near the right edge, the text moves to the left side of the ship.
        Transform.LocalPosition = new Vector3(ship.X + (ship.X + Distance > LastPlace ? -Distance : Distance), ship.Y, 0);
    }
}
