namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows by how many points the player leads or is behind, beside the ship, because the player looks there.
/// It appears for a moment when one of the players takes the lead.
/// </summary>
public sealed class MatchLeadView : Component
{
    private const float DisplaySeconds = 2;
    private const float FadeSeconds = 0.4f;

    /// <summary>The distance from the middle of the ship to the middle of the text.</summary>
    private const float DistanceFromShip = 220;

    private const float MaxPositionX = 400;

    public CanvasGroup Group = null!;
    public Text PointLeadText = null!;
    public SceneObject AheadMark = null!;
    public SceneObject BehindMark = null!;
    public Color AheadColor = Color.White;
    public Color BehindColor = Color.White;

    private int leaderSign;
    private int pointLead;
    private int displayedLead;
    private float secondsLeft;

    /// <param name="points">By how many points the player leads. Below 0, the opponent leads.</param>
    public void UpdateLead(int points)
    {
        pointLead = points;
        if (Math.Sign(points) == leaderSign)
            return;
        leaderSign = Math.Sign(points);
        secondsLeft = leaderSign == 0 ? 0 : DisplaySeconds + FadeSeconds;
        AheadMark.SetActive(leaderSign > 0);
        BehindMark.SetActive(leaderSign < 0);
        PointLeadText.Color = leaderSign > 0 ? AheadColor : BehindColor;
    }

    protected override void OnCreated() => Group.Alpha = 0;

    protected override void OnFrame()
    {
        secondsLeft = Math.Max(0, secondsLeft - Time.Delta);
        Group.Alpha = Math.Min(1, secondsLeft / FadeSeconds);
        if (secondsLeft <= 0)
            return;
        if (pointLead != displayedLead)
        {
            displayedLead = pointLead;
            PointLeadText.Content = Utils_String.FormatWithSeparators(Math.Abs(pointLead));
        }

        if (BattleCoordinates.ToInterfacePoint(StageDataManager.GetPlayerPos()) is not { } seen || Transform.Parent is not { } field)
            return;
        var ship = field.ToLocalPoint(seen);
        // Near the right edge, the text moves to the left side of the ship.
        Transform.LocalPosition = new Vector3(ship.X + (ship.X + DistanceFromShip > MaxPositionX ? -DistanceFromShip : DistanceFromShip), ship.Y, 0);
    }
}
