namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows new players how to steer: with a swiping finger in the first battle, and with a hand that follows the ship in the second mission.
/// In modes that are steered in another way, such as the horde, the finger appears in every battle.
/// </summary>
internal sealed class SteeringTutorial(UIObject window)
{
    private const int SecondMissionId = 1002;
    private const string SecondTutorialKey = "FirstGuide2";
    private const float SwipeEndX = -200;
    private const float SwipeSeconds = 1.2f;
    private const float HideDelaySeconds = 1;

    // Where the text of the guide stands: below the text that the dark screen shows while no finger steers, so that both can be read.
    private static readonly Vector3 TextPosition = new(0, -24, 0);
    // Where the text stands in the second mission: below the ship, where no enemies come from, and beside the buffs.
    private static readonly Vector3 TextBelowShipPosition = new(12, -86, 0);
    private static readonly Vector3 SwipePosition = new(0, -36, 0);

    private readonly SceneObject swipeGuide = window.Get("Node_Guide");
    private readonly SceneObject hand = window.Get("Node_Guide2");
    private readonly LangText tutorialText = window.Get<LangText>("Node_Guide_Text");
    private readonly DragTracker dragTracker = new();
    private Tween? fingerTween;
    private bool isPositioned;
    private bool isHandVisible;
    private bool hasSteered;
    private float secondsUntilHidden;

    private static string? CustomSteeringTipKey => StageConstData.Rules.SteeringTipKey;

    public void Start()
    {
        tutorialText.SceneObject.SetActive(false);
        hand.SetActive(false);
        swipeGuide.SetActive(CustomSteeringTipKey is not null || TryMarkAsShown(StrConst.FirstEnterGame));
        if (swipeGuide.ActiveSelf)
        {
            fingerTween = window.Get("ImgFinger").Transform.TweenLocalX(SwipeEndX, SwipeSeconds).Loop(backAndForth: true).UseUnscaledTime();
            ShowText(CustomSteeringTipKey ?? "guideTip1");
        }

        if (StageConstData.C_Stage?.id != SecondMissionId || !TryMarkAsShown(SecondTutorialKey))
            return;
        isHandVisible = true;
        secondsUntilHidden = HideDelaySeconds;
        ShowText("guideTip2");
    }

    /// <summary>Places the guide, and hides each hint once the player has steered; to be called every frame.</summary>
    public void Refresh()
    {
        if (!isPositioned)
            PositionTextAndFinger();
        if (fingerTween is null && !isHandVisible)
            return;
        var hasMoved = IsSteering();
        if (fingerTween is not null && hasMoved)
            StopSwipeAnimation();
        if (isHandVisible)
            UpdateSteeringHand(hasMoved);
    }

    private static bool TryMarkAsShown(string key)
    {
        if (PlayDataControl.I.GetData(key) != 0)
            return false;
        PlayDataControl.I.SetData(key, 1);
        return true;
    }

    private void PositionTextAndFinger()
    {
        var battlePosition = isHandVisible ? TextBelowShipPosition : TextPosition;
        if (BattleCoordinates.ToInterfacePoint(battlePosition) is not { } textPosition
            || BattleCoordinates.ToInterfacePoint(SwipePosition) is not { } swipePosition)
            return;
        isPositioned = true;
        tutorialText.Transform.Position = textPosition;
        swipeGuide.Transform.Position = swipePosition;
    }

    private void ShowText(string key)
    {
        tutorialText.Key = key;
        tutorialText.SceneObject.SetActive(true);
    }

    private void StopSwipeAnimation()
    {
        fingerTween?.Kill();
        fingerTween = null;
        swipeGuide.SetActive(false);
        tutorialText.SceneObject.SetActive(isHandVisible);
    }

    private void UpdateSteeringHand(bool hasMoved)
    {
        var canSteer = StageConstData.CheckPlayerAbleControl();
        if (hasMoved && canSteer && !hasSteered)
        {
            hasSteered = true;
            hand.GetComponent<TransparencyGroup>()?.Enabled = true;
        }

        if (hasSteered)
            secondsUntilHidden -= Time.Delta;
        isHandVisible = secondsUntilHidden > 0;
        hand.SetActive(isHandVisible && canSteer);
        if (!isHandVisible)
            tutorialText.SceneObject.SetActive(fingerTween is not null);
        else if (BattleCoordinates.ToInterfacePoint(StageDataManager.GetPlayerPos()) is { } place)
            hand.Transform.Position = place;
    }

    // Returns whether the player steers. Against the horde, a finger that only rests on the screen steers, too.
    private bool IsSteering() => dragTracker.UpdateDistance() is { } length && (CustomSteeringTipKey is not null || length >= 1);
}
