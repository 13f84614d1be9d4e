/*
 * Maps the level from StageDataManager onto the objects of the battle window. The constructor
 * looks up the parts once, with gauge first because FindLevelParts searches below it. After that,
 * Refresh compares the current level with displayedLevel and touches the objects only when the two
 * differ, so repeated calls with the same level cost little.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the level of the player's weapon, and whether the weapon has its full power.</summary>
internal sealed class WeaponLevelGauge
{
    private const int FirstEffectLevel = 4;
    private const string LevelEffectNamePrefix = "PaVik_eff_NLT_Low";

    private readonly SceneObject gauge;
    private readonly SceneObject[] levelMarks;
    private readonly SceneObject[] levelEffects;
    private readonly SceneObject superStateView;
    private readonly SceneObject superLevelEffect;
    private readonly SceneObject gaugeContainer;
    private readonly ParticleSystem? superEffect;
    /// <summary>
    /// Starts at 0, so a first level of 0 counts as already shown and changes nothing.
    /// </summary>
    private int displayedLevel;

    public WeaponLevelGauge(UIObject window)
    {
        gauge = window.Get("Levelimg");
        levelMarks = FindLevelParts("", 1);
        levelEffects = FindLevelParts(LevelEffectNamePrefix, FirstEffectLevel);
        superStateView = window.Get("SuperState");
        superLevelEffect = window.Get("LevelSuperEffect");
        gaugeContainer = window.Get("Right");
        superEffect = window.Get<ParticleSystem>("SuperEffect");
    }

    public void Refresh()
    {
        if (StageDataManager.RuntimePlayer is null)
            return;
        var level = StageDataManager.GetShowLevel();
        if (level == displayedLevel)
            return;
        displayedLevel = level;
        MsgDispatcher.SendMessage(MyGlobalEventType.Level_Changed, level);
        SetSuperStateVisible(level == StageDataManager.PlayerLevelSuper);
        // Marks add up, while only the effect of the exact level is active: at level 5, marks 1 to
        // 5 are on, and of the effects just index 1, since 1 + 4 = 5.
        for (var i = 0; i < levelMarks.Length; i++)
            levelMarks[i].SetActive(i < level);
        for (var i = 0; i < levelEffects.Length; i++)
            levelEffects[i].SetActive(i + FirstEffectLevel == level);
    }

    private void SetSuperStateVisible(bool isSuper)
    {
        superStateView.SetActive(isSuper);
        superLevelEffect.SetActive(isSuper);
        gauge.SetActive(!isSuper);
        gaugeContainer.SetActive(true);
        if (isSuper)
            superEffect?.Play();
        else
            superEffect?.Stop();
    }

    /// <summary>
    /// Looks for names that end in the numbers from first to PlayerLevelMax, and drops missing
    /// parts. Refresh derives the level from the array position, so the numbers must have no gaps.
    /// </summary>
    private SceneObject[] FindLevelParts(string name, int first)
    {
        var levels = Enumerable.Range(first, StageDataManager.PlayerLevelMax - first + 1);
        return [.. levels.Select(level => gauge.Transform.Find(name + level)).OfType<Transform>().Select(static part => part.SceneObject)];
    }
}
