using System.Collections;

namespace Proj_pavik;

/// <summary>A racer in a lane of the race. The ship flies from where the player saw it last to where it is now, with a trail of light behind it.</summary>
public sealed class RaceShip_Item_Pro : Component
{
    private const float FlightSeconds = 2;
    private const float FinishDelaySeconds = 1.8f;
    private const int ShipIdBase = 50_000;
    private const int DefaultShipIndex = 2;

    // The ships of bots have this many stars.
    private const int BotStarCount = 3;

    /// <summary>The trail of light, from the start to the ship.</summary>
    public RectTransform Trail = null!;

    /// <summary>The ship. Its anchors move along the lane.</summary>
    public RectTransform Ship = null!;

    /// <summary>The object that shows the ship, with an <see cref="Image"/>, or with a <see cref="LargeDrawing"/> if it is large.</summary>
    public SceneObject ShipIcon = null!;

    /// <summary>The text that shows how far the racer is, in percent, or the place once the racer has reached the end.</summary>
    public Text MissionID = null!;

    public Image UserFlag = null!;
    public Text UserName = null!;

    /// <summary>The effect for the winner.</summary>
    public SceneObject Effect = null!;

    private Tween? flightTween;

    public void UpdateInfo(BotInfo_SR racer, int index)
    {
        if (racer.shipIndex == 0)
            racer.shipIndex = DefaultShipIndex;
        ShowShip(racer.shipIndex, isPlayer: index == 0);
        UserFlag.SetSpriteAuto(racer.flag);
        UserName.Content = racer.name;
        MissionID.SceneObject.SetActive(racer.point > 0);
        MissionID.Content = racer.Rank < 1 ? $"{racer.point}%" : LangText.GetText($"rank{racer.Rank}");
        FlyToProgress(PlayDataControl.I.GetData(RaceShipControl.DisplayedPointKeyPrefix + index), racer.GetProgress());
        PlayDataControl.I.SetData(RaceShipControl.DisplayedPointKeyPrefix + index, racer.point);
        Effect.SetActive(false);
        if (racer.Rank == 1)
            StartRoutine(PlayFinishEffect());
    }

    private void ShowShip(int shipIndex, bool isPlayer)
    {
        if (!ShipShowDataDictionary.Contain(ShipIdBase + shipIndex) || ShipShowDataDictionary.GetParam(ShipIdBase + shipIndex) is not { } ship)
            return;
        var star = isPlayer ? PlayerShipControl.I.GetShipStar(ship.id) : BotStarCount;
        ShipIcon.GetComponent<Image>()?.SetSpriteAuto(PlayerShipControl.I.GetShipSprite(ship, star));
        ShipIcon.GetComponent<LargeDrawing>()?.Show(ship, star);
    }

    private void FlyToProgress(int shownPercent, float progress)
    {
        flightTween?.Kill();
        flightTween = Tween.Between(shownPercent / 100f, progress, FlightSeconds, MoveShipTo).EndWhenDestroyed(this);
        MoveShipTo(shownPercent / 100f);
    }

    private void MoveShipTo(float share)
    {
        Ship.AnchorMin = Ship.AnchorMax = new Vector2(0.5f, share);
        Trail.AnchorMax = new Vector2(0.5f, share);
    }

    private IEnumerator PlayFinishEffect()
    {
        yield return Wait.Seconds(FinishDelaySeconds);
        Effect.SetActive(true);
    }
}
