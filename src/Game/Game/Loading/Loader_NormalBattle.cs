/*
 * Prepares a battle behind the loading window and then starts it. Load runs as a routine: it works
 * out what the stage needs, announces the number of steps, releases the old scene, and then loads
 * atlases, windows, ships, the wingman, enemies, effects and markers in groups with pauses between
 * them. Finish goes on from there through a chain of callbacks, from the scene to the background
 * to BeginBattle, which closes the loading window and sends the event of the battle's mode.
 */
using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Loads the battle that was made ready, in any mode.</summary>
public sealed class Loader_NormalBattle : LoaderBase
{
    private const float AtlasPause = 0.033f;
    private const float ShipPause = 0.33f;
    private const float TemplatePause = 1;
    private const float BackgroundScale = 40;
    private const int ReadySound = 1001;
    /// <summary>
    /// The sum of the frames that OpenWindows reports, 8 and 4. It has to change with them, because
    /// Load announces it in the total.
    /// </summary>
    private const int WindowSteps = 12;
    private const int WingmanSteps = 1;

    private static readonly string[] Atlases = ["BattleView", "BattleView_new", "Battle_Large"];

    // The weapon levels at which a ship changes its form, and its form for show.
    private static readonly int[] ShipForms = [1, 4, 7, 10, 90010];

    // How a boss goes, and how often at the same time.
    private static readonly (string Path, int Count)[] Explosions =
    [
        ("Effect/Scene/PaVik_eff_boss_siwang1", 8),
        ("Effect/Scene/PaVik_eff_boss_siwang2", 1),
    ];

    private readonly Stage stage;

    /// <param name="modelName">The event on which the battle's mode begins.</param>
    public Loader_NormalBattle(string modelName, Stage stage)
    {
        ModelName = modelName;
        // Set before Begin, because both the routine and Finish read the stage.
        this.stage = stage;
        Begin(Load());
    }

    public string ModelName { get; }

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    protected override void Finish()
    {
        StageSingleControl.Instance.ReInitAll();
        // The background is requested only once the scene has loaded, and the battle begins only
        // once the background's load has ended.
        ResLoadHelper.LoadScene(stage.SceneName, _ => AssetLoader.Instance.AsyncLoadPrefab("StageBg/" + stage.BGName, BeginBattle));
    }

    private IEnumerator Load()
    {
        yield return WaitFrames(10);
        // Makes drawing order depend on y and z together; Loader_Home sets the axis back to null.
        DrawingOptions.SortAxis = new Vector3(0, 1, 1);
        var needs = new BattleNeeds(stage, StageConstData.AllShipIDs);
        var markers = WarnlineDictionary.GetParamList();
        // Has to match what the rest of this routine reports. Two ships, for example, count 2 * 5
        // = 10 steps, one for each form, whether or not the tables have a row for it.
        Expect(ReleaseSteps + Atlases.Length + WindowSteps + (needs.ShipIDs.Count * ShipForms.Length) + WingmanSteps
            + PreloadAssetsDictionary.GetParamList().Count + needs.Enemies.Count + needs.DeathEffects.Count + markers.Count + Explosions.Length);
        yield return ReleaseSceneResources();
        foreach (var atlas in Atlases)
        {
            LoadAtlas(atlas);
            yield return Wait.RealSeconds(AtlasPause);
        }

        yield return OpenWindows();
        foreach (var ship in needs.ShipIDs)
            LoadShip(ship);
        LoadWingman();
        yield return Wait.RealSeconds(ShipPause);

        LoadPreloadAssets();
        LoadTemplates("Ship_Enemy/", needs.Enemies);
        yield return Wait.RealSeconds(TemplatePause);

        LoadTemplates("Effect/Scene/", needs.DeathEffects);
        yield return Wait.RealSeconds(TemplatePause);

        LoadTemplates("Bullet/", markers.Select(static marker => marker.name));
        foreach (var (path, count) in Explosions)
            NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(path, count, Report);
    }

    // Each has a few frames to itself.
    private IEnumerator OpenWindows()
    {
        Windows.Show<BattlePlayerStateUI>();
        yield return WaitFrames(2);
        yield return ReportFrames(8);
        Windows.Show<BuffShowUI>();
        yield return WaitFrames(2);
        yield return ReportFrames(4);
        Windows.Show<BossHPUI>();
        yield return null;
        Windows.Show<BattleWarningUI>();
        yield return null;
        // Only these two modes have a match window. Their frames aren't reported, so WindowSteps
        // is the same in every mode.
        switch (StageConstData.ModelID)
        {
            case (int)ReportGameMode.Pvp:
                Windows.Show<PvpMatchInfoUI>();
                yield return null;
                break;
            case (int)ReportGameMode.SurPvp:
                Windows.Show<SurPvpMatchInfoUI>();
                yield return null;
                break;
        }
    }

    private void LoadTemplates(string folder, IEnumerable<string> names)
    {
        foreach (var name in names)
            LoadTemplate(folder + name);
    }

    /// <summary>
    /// Looks up each form under the ship's id times ten plus the form. Ship 12 gives 121, 124, 127,
    /// 130 and, for show, 90130. An unknown ship still goes through all the forms, so that each of
    /// its steps is reported.
    /// </summary>
    private void LoadShip(int id)
    {
        var ship = PlayerShipDictionary.GetParam(id);
        foreach (var form in ShipForms)
            LoadOf("Ship_Player/", ship is null ? null : PlayerShipWeaponDictionary.GetParam((ship.ShipID * 10) + form)?.Prefab);
    }

    private void LoadWingman()
    {
        // A negative id is looked up as 0. If that row or the wingman's is missing, LoadOf reports
        // the one step without loading anything.
        var stars = WingmanStarProDictionary.GetParam(Math.Max(0, StageSingleControl.Instance.Stage_WingmanControl.wingmanStarProID));
        LoadOf("MiniShip_Player/", stars is null ? null : WingmanDictionary.GetParam(stars.WingmanID)?.Prefab);
    }

    // A row that is missing has told so itself; its step counts.
    private void LoadOf(string folder, string? name)
    {
        if (name is null)
            Report();
        else
            LoadTemplate(folder + name);
    }

    /// <summary>
    /// Without a background the battle begins all the same. The loading window is told to close
    /// before the mode's event goes out.
    /// </summary>
    private void BeginBattle(SceneObject? background)
    {
        if (background?.Clone() is { } shown)
            shown.Transform.LocalScale = new Vector3(BackgroundScale);
        LoadingControl.Instance.CloseLoading();
        MsgDispatcher.SendMessage(ModelName, 1);
        UIAudioManager.Instance.Play(AudioCompositeType.Single, ReadySound);
    }
}
