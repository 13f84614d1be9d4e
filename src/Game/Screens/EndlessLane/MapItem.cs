using System.Collections;

namespace Proj_pavik;

/// <summary>A lamp on the map of the endless lane. It burns once the player has won its level, and the lamp of the next level has a ring around it.</summary>
public sealed class MapItem : Component, IMapMarker
{
    private const int EndlessLevelIdBase = 200_000;
    private const float AppearEffectSeconds = 0.6f;

    // How far a reward box hangs from its lamp, away from the middle of the lane. Nearer to the middle, the box would cover the lamps behind it.
    private const float BoxOffset = 5;

    // The same distance for the lamps of won levels. These lamps are so near to the camera that BoxOffset would move the box past the edge of the screen.
    private const float WonBoxOffset = 1.5f;

    private static readonly Color WonTextColor = Color.FromBytes(255, 246, 223);
    private static readonly Color FarTextColor = Color.FromBytes(185, 200, 246);

    public SceneObject Container = null!;
    public SpriteRenderer Lamp = null!;
    public Sprite? LitSprite;
    public Sprite? DarkSprite;
    public TextMesh LevelNumberText = null!;
    public SelectLevelInfo LevelSelector = null!;

    /// <summary>The parts that only the lamp of the next level shows.</summary>
    public SceneObject[] NextLevelParts = [];

    /// <summary>The part that only burning lamps show.</summary>
    public SceneObject Light = null!;

    public SceneObject showCurLevelEffect = null!;
    public SceneObject showEffect = null!;

    /// <summary>The pictures of the lamp in <see cref="showCurLevelEffect"/> and <see cref="showEffect"/>, which must look like the lamp itself.</summary>
    public SpriteRenderer[] ComingLamps = [];

    public Canvas RewardCanvas = null!;
    public ChallengeRewardShowItem RewardsView = null!;

    private Routine? appearRoutine;

    public int LevelID { get; private set; }

    public bool IsActive => SceneObject.ActiveInHierarchy;

    public void SetActive(bool isShown) => SceneObject.SetActive(isShown);

    void IMapMarker.Show(int id, int current, Camera camera)
    {
        SetItemInfo(id);
        Setcamera(camera);
        ChangeItemShow(current);
    }

    public void SetItemInfo(int level)
    {
        LevelID = level;
        LevelNumberText.Content = $"{level % EndlessLevelIdBase}";
        LevelSelector.SetLevel(level);
    }

    /// <summary>Sets the camera that draws the rewards. Without it, the player couldn't tap the rewards.</summary>
    public void Setcamera(Camera camera) => RewardCanvas.Camera = camera;

    public void ChangeItemShow(int currentLevel)
    {
        var isWon = LevelID < currentLevel;
        Lamp.Sprite = isWon ? LitSprite : DarkSprite;
        foreach (var lamp in ComingLamps)
            lamp.Sprite = Lamp.Sprite;
        if (isWon)
            LevelNumberText.Color = WonTextColor;
        else
            LevelNumberText.Color = LevelID == currentLevel ? Color.White : FarTextColor;
        Light.SetActive(isWon);
        foreach (var part in NextLevelParts)
            part.SetActive(LevelID == currentLevel);
        var hasBox = EndlessRewardDictionary.Contain(LevelID);
        RewardCanvas.SceneObject.SetActive(hasBox);
        if (!hasBox)
            return;
        var place = RewardCanvas.Transform;
        place.LocalPosition = place.LocalPosition with { X = MathF.CopySign(isWon ? WonBoxOffset : BoxOffset, Transform.LocalPosition.X) };
        RewardsView.SetRwds(EndlessRewardDictionary.GetParam(LevelID));
    }

    /// <summary>Makes the lamp appear in a flash of light.</summary>
    public void StartShowEffect(int currentLevel)
    {
        SetActive(true);
        appearRoutine?.Stop();
        appearRoutine = StartRoutine(PlayAppearEffect(LevelID == currentLevel ? showCurLevelEffect : showEffect));
    }

    protected override void OnCreated()
    {
        MsgDispatcher.AddEventListener(StrConst.ChangeLevel, OnChangeLevel);
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_Change, OnUserDataChanged);
    }

    protected override void OnDestroyed()
    {
        MsgDispatcher.RemoveEventListener(StrConst.ChangeLevel, OnChangeLevel);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.UserData_Change, OnUserDataChanged);
    }

    private void OnUserDataChanged(object?[]? args)
    {
        if (IsActive && EndlessRewardDictionary.Contain(LevelID))
            RewardsView.SetRwds(EndlessRewardDictionary.GetParam(LevelID));
    }

    private void OnChangeLevel(object?[]? args)
    {
        if (args is [int level, ..] && level == LevelID)
            StartShowEffect(PlayDataManager.Instance.GetCurEndlessLevelID());
    }

    private IEnumerator PlayAppearEffect(SceneObject effect)
    {
        Container.SetActive(false);
        effect.SetActive(false);
        effect.SetActive(true);
        yield return Wait.Seconds(AppearEffectSeconds);
        Container.SetActive(true);
        effect.SetActive(false);
    }
}
