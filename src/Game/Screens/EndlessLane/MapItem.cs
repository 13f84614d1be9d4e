using System.Collections;

namespace Proj_pavik;

/// <summary>One lamp of the endless lane: it burns once its level is won, and a ring lies around the one that is next.</summary>
public sealed class MapItem : Component, IWayMarker
{
    private const int EndlessLevels = 200_000;
    private const float EffectSeconds = 0.6f;

    // Boxes hang to the side of the lane on which their lamp stands, or they would cover the lamps behind it.
    private const float BoxShift = 5;

    // Lamps that are won stand so near that the edge of the screen would cut theirs.
    private const float WonBoxShift = 1.5f;

    private static readonly Color WonWords = Color.FromBytes(255, 246, 223);
    private static readonly Color FarWords = Color.FromBytes(185, 200, 246);

    public SceneObject Container = null!;
    public SpriteRenderer Lamp = null!;
    public Sprite? Lit;
    public Sprite? Dark;
    public TextMesh Number = null!;
    public SelectLevelInfo Press = null!;

    /// <summary>What only the next lamp has.</summary>
    public SceneObject[] ForNext = [];

    /// <summary>What only burning lamps have.</summary>
    public SceneObject Light = null!;

    public SceneObject showCurLevelEffect = null!;
    public SceneObject showEffect = null!;

    /// <summary>The lamp within both effects.</summary>
    public SpriteRenderer[] ComingLamps = [];

    public Canvas RewardCanvas = null!;
    public ChallengeRewardShowItem Rewards = null!;

    private Routine? coming;

    public int LevelID { get; private set; }

    public bool IsActive => SceneObject.ActiveInHierarchy;

    public void SetActive(bool isShown) => SceneObject.SetActive(isShown);

    void IWayMarker.Show(int id, int current, Camera camera)
    {
        SetItemInfo(id);
        Setcamera(camera);
        ChangeItemShow(current);
    }

    public void SetItemInfo(int level)
    {
        LevelID = level;
        Number.Content = $"{level % EndlessLevels}";
        Press.SetLevel(level);
    }

    /// <summary>The one that shows the rewards, so that they can be pressed.</summary>
    public void Setcamera(Camera camera) => RewardCanvas.Camera = camera;

    public void ChangeItemShow(int currentLevel)
    {
        var isWon = LevelID < currentLevel;
        Lamp.Sprite = isWon ? Lit : Dark;
        foreach (var lamp in ComingLamps)
            lamp.Sprite = Lamp.Sprite;
        Number.Color = isWon ? WonWords : LevelID == currentLevel ? Color.White : FarWords;
        Light.SetActive(isWon);
        foreach (var part in ForNext)
            part.SetActive(LevelID == currentLevel);
        var hasBox = EndlessRewardDictionary.Contain(LevelID);
        RewardCanvas.SceneObject.SetActive(hasBox);
        if (!hasBox)
            return;
        var place = RewardCanvas.Transform;
        place.LocalPosition = place.LocalPosition with { X = MathF.CopySign(isWon ? WonBoxShift : BoxShift, Transform.LocalPosition.X) };
        Rewards.SetRwds(EndlessRewardDictionary.GetParam(LevelID));
    }

    /// <summary>The lamp comes up in light.</summary>
    public void StartShowEffect(int currentLevel)
    {
        SetActive(true);
        coming?.Stop();
        coming = StartRoutine(Come(LevelID == currentLevel ? showCurLevelEffect : showEffect));
    }

    protected override void OnCreated()
    {
        MsgDispatcher.AddEventListener(StrConst.ChangeLevel, OnChangeLevel);
        MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_Change, OnRewardsTaken);
    }

    protected override void OnDestroyed()
    {
        MsgDispatcher.RemoveEventListener(StrConst.ChangeLevel, OnChangeLevel);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.UserData_Change, OnRewardsTaken);
    }

    private void OnRewardsTaken(object?[]? args)
    {
        if (IsActive && EndlessRewardDictionary.Contain(LevelID))
            Rewards.SetRwds(EndlessRewardDictionary.GetParam(LevelID));
    }

    private void OnChangeLevel(object?[]? args)
    {
        if (args is [int level, ..] && level == LevelID)
            StartShowEffect(PlayDataManager.Instance.GetCurEndlessLevelID());
    }

    private IEnumerator Come(SceneObject effect)
    {
        Container.SetActive(false);
        effect.SetActive(false);
        effect.SetActive(true);
        yield return Wait.Seconds(EffectSeconds);
        Container.SetActive(true);
        effect.SetActive(false);
    }
}
