namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the level of the player's weapon, and whether the weapon has its full power.</summary>
internal sealed class WeaponLevelGauge
{
    private const int FirstEffectLevel = 4;
    private const string EffectName = "PaVik_eff_NLT_Low";

    private readonly SceneObject gauge;
    private readonly SceneObject[] steps;
    private readonly SceneObject[] effects;
    private readonly SceneObject superState;
    private readonly SceneObject superLevel;
    private readonly SceneObject gaugeContainer;
    private readonly ParticleSystem? superEffect;
    private int displayedLevel;

    public WeaponLevelGauge(UIObject window)
    {
        gauge = window.Get("Levelimg");
        steps = FindLevelParts("", 1);
        effects = FindLevelParts(EffectName, FirstEffectLevel);
        superState = window.Get("SuperState");
        superLevel = window.Get("LevelSuperEffect");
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
        ShowSuperState(level == StageDataManager.PlayerLevelSuper);
        for (var i = 0; i < steps.Length; i++)
            steps[i].SetActive(i < level);
        for (var i = 0; i < effects.Length; i++)
            effects[i].SetActive(i + FirstEffectLevel == level);
    }

    private void ShowSuperState(bool isSuper)
    {
        superState.SetActive(isSuper);
        superLevel.SetActive(isSuper);
        gauge.SetActive(!isSuper);
        gaugeContainer.SetActive(true);
        if (isSuper)
            superEffect?.Play();
        else
            superEffect?.Stop();
    }

    private SceneObject[] FindLevelParts(string name, int first)
    {
        var levels = Enumerable.Range(first, StageDataManager.PlayerLevelMax - first + 1);
        return [.. levels.Select(level => gauge.Transform.Find(name + level)).OfType<Transform>().Select(static part => part.SceneObject)];
    }
}
