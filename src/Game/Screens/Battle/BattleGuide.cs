namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows new players how to steer: with a swiping finger in the first battle, and with a hand that follows the ship in the second mission. In modes that are steered in another way, such as the horde, the finger appears in every battle.</summary>
internal sealed class BattleGuide(UIObject window)
{
    private const int SecondMission = 1002;
    private const string SecondShown = "FirstGuide2";
    private const float SwingEnd = -200;
    private const float SwingSeconds = 1.2f;
    private const float SecondsAfterDrag = 1;

    // Where the text of the guide stands: below the text that the dark screen shows while no finger steers, so that both can be read.
    private static readonly Vector3 WordsPlace = new(0, -24, 0);
    // Where the text stands in the second mission: below the ship, where no enemies come from, and beside the buffs.
    private static readonly Vector3 BesidePlace = new(12, -86, 0);
    private static readonly Vector3 SwipePlace = new(0, -36, 0);

    private readonly SceneObject swipe = window.Get("Node_Guide");
    private readonly SceneObject hand = window.Get("Node_Guide2");
    private readonly LangText words = window.Get<LangText>("Node_Guide_Text");
    private readonly Drag drag = new();
    private Tween? finger;
    private bool isPlaced;
    private bool handShown;
    private bool isDragged;
    private float secondsLeft;

    private static string? UnusualWay => StageConstData.Rules.SteeringTip;

    public void Begin()
    {
        words.SceneObject.SetActive(false);
        hand.SetActive(false);
        swipe.SetActive(UnusualWay is not null || TakeFirst(StrConst.FirstEnterGame));
        if (swipe.ActiveSelf)
        {
            finger = window.Get("ImgFinger").Transform.TweenLocalX(SwingEnd, SwingSeconds).Loop(backAndForth: true).Unscaled();
            ShowWords(UnusualWay ?? "guideTip1");
        }

        if (StageConstData.C_Stage?.id != SecondMission || !TakeFirst(SecondShown))
            return;
        handShown = true;
        secondsLeft = SecondsAfterDrag;
        ShowWords("guideTip2");
    }

    /// <summary>Places the guide, and hides each hint once the player has steered; to be called every frame.</summary>
    public void Place()
    {
        if (!isPlaced)
            PlaceWordsAndFinger();
        if (finger is null && !handShown)
            return;
        var hasMoved = IsDragging();
        if (finger is not null && hasMoved)
            EndSwipe();
        if (handShown)
            FollowShip(hasMoved);
    }

    private static bool TakeFirst(string key)
    {
        if (PlayDataControl.I.GetData(key) != 0)
            return false;
        PlayDataControl.I.SetData(key, 1);
        return true;
    }

    private void PlaceWordsAndFinger()
    {
        var placeInBattle = handShown ? BesidePlace : WordsPlace;
        if (BattleScreen.ToInterface(placeInBattle) is not { } wordsPlace || BattleScreen.ToInterface(SwipePlace) is not { } swipePlace)
            return;
        isPlaced = true;
        words.Transform.Position = wordsPlace;
        swipe.Transform.Position = swipePlace;
    }

    private void ShowWords(string key)
    {
        words.Key = key;
        words.SceneObject.SetActive(true);
    }

    private void EndSwipe()
    {
        finger?.Kill();
        finger = null;
        swipe.SetActive(false);
        words.SceneObject.SetActive(handShown);
    }

    private void FollowShip(bool hasMoved)
    {
        var canSteer = StageConstData.CheckPlayerAbleControl();
        if (hasMoved && canSteer && !isDragged)
        {
            isDragged = true;
            hand.GetComponent<TransparencyGroup>()?.Enabled = true;
        }

        if (isDragged)
            secondsLeft -= Time.Delta;
        handShown = secondsLeft > 0;
        hand.SetActive(handShown && canSteer);
        if (!handShown)
            words.SceneObject.SetActive(finger is not null);
        else if (BattleScreen.ToInterface(StageDataManager.GetPlayerPos()) is { } place)
            hand.Transform.Position = place;
    }

    // Returns whether the player steers. Against the horde, a finger that only rests on the screen steers, too.
    private bool IsDragging() => drag.Follow() is { } length && (UnusualWay is not null || length >= 1);
}
