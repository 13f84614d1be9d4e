using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Loads the scene, ships, enemies and sounds for the next battle, in any mode.</summary>
public sealed class Loader_NormalBattle : LoaderBase
{
    private const float BackgroundScale = 40;
    private const int HomeLoadType = 0;

    private static readonly string[] AtlasNames = ["BattleView", "BattleView_new", "Battle_Large"];

    private readonly BattleModeRules rules;
    private readonly Stage stage;

    public Loader_NormalBattle(BattleModeRules rules, Stage stage)
    {
        this.rules = rules;
        this.stage = stage;
        DrawingOptions.SortAxis = new Vector3(0, 1, 1);
        StartLoading();
    }

    /// <summary>The name of the event that starts the mode of the battle.</summary>
    public string ModelName => rules.GetControl().StartKey;

    private string BackgroundPath => "StageBg/" + stage.BGName;

    protected override void AddSteps()
    {
        var preloadList = new BattlePreloadList(stage, StageConstData.AllShipIDs);
        ReleaseSceneResources();
        foreach (var atlas in AtlasNames)
            AddAtlasStep(atlas);
        AddOpenWindowStep<BattlePlayerStateUI>();
        AddOpenWindowStep<BuffShowUI>();
        AddOpenWindowStep<BossHPUI>();
        AddStep("the names of bosses as pictures", static () => FerroxEntry.GetModule<LangModule>().LoadImageTable());
        AddOpenWindowStep<BattleWarningUI>();
        if (rules.WindowType is { } window)
            AddOpenWindowStep($"the window '{window.Name}'", windows => windows.Open(window.Namespace!, window.Name));
        foreach (var ship in preloadList.ShipIDs)
            AddShipSteps(ship);
        AddStep("the wingman", LoadWingman);
        AddPreloadAssetSteps();
        // The enemies below are built from the assets above.
        AddBarrier();
        foreach (var enemy in preloadList.EnemyTemplates)
            AddEnemyStep(enemy);
        foreach (var template in preloadList.WeaponTemplates)
            AddTemplateWarmUpStep(template);
        AddTemplateSteps(StrConst.EffectPath, preloadList.DeathEffectPaths);
        AddTemplateSteps("Bullet/", WarnlineDictionary.GetParamList().Select(static marker => marker.name));

        // The explosions of a boss, and how many of them may play at the same time.
        AddEffectStep(StrConst.EffectPath + "PaVik_eff_boss_siwang1", 8);
        AddEffectStep(StrConst.EffectPath + "PaVik_eff_boss_siwang2", 1);
        AddTemplateStep(BackgroundPath);
        AddStep("the sounds", static done => MyAudioManager.Instance.LoadClips(
            MyAudioInfoDictionary.GetParamList().Where(static row => row.VoiceType == (int)VoiceType.Sound).Select(static row => row.ResPath), done));
        // The music stays loaded until the next scene.
        foreach (var track in BattleMusic.GetTracks(stage))
            AddStep($"the music '{track.ResPath}'", done => GameContent.Load(track.ResPath, _ => done()));
        // Runs the code that saves rewards once, so that it is compiled now; otherwise the game would stutter at the moment of the victory.
        AddStep("how rewards are saved", static () => JsonFieldSerializer.Write(new TempDataForSave { mEquipment = new UserEquipmentData { ExtraEP = [0] } }));
        // The window with the battle's result has buttons for videos.
        VideoBtnManager.PreloadTable();
    }

    protected override void Finish()
    {
        StageSingleControl.Instance.ReInitAll();
        ResLoadHelper.LoadScene(stage.SceneName, _ =>
        {
            if (Runtime.Current.Scenes.ActiveScene.Name.Equals(stage.SceneName, StringComparison.OrdinalIgnoreCase))
            {
                AssetLoader.Instance.AsyncLoadPrefab(BackgroundPath, background => UpdateManager.Instance.StartRoutine(BeginBattle(background)));
                return;
            }

            Log.Error($"There is no scene '{stage.SceneName}' for this battle; the player goes home.");
            LoadingControl.Instance.StartNormalLoading(HomeLoadType);
        });
    }

    private static void LoadWingman(Action done)
    {
        var stars = WingmanStarProDictionary.GetParam(Math.Max(0, StageSingleControl.Instance.Stage_WingmanControl.wingmanStarProID));
        LoadTemplate("MiniShip_Player/", stars is null ? null : WingmanDictionary.GetParam(stars.WingmanID)?.Prefab, done);
    }

    // If a row is missing, its table has already logged that.
    private static void LoadTemplate(string folder, string? template, Action done)
    {
        if (template is null)
            done();
        else
            AssetLoader.Instance.AsyncAddPrefabToDic(folder + template, done);
    }

    private void AddShipSteps(int id)
    {
        var ship = PlayerShipDictionary.GetParam(id);
        foreach (var form in Interpreter_BA.levels)
        {
            var weapon = ship is null ? null : PlayerShipWeaponDictionary.GetParam((ship.ShipID * 10) + form);
            AddStep($"form {form} of ship {id}", done => LoadTemplate("Ship_Player/", weapon?.Prefab, done));
        }
    }

    private void AddEnemyStep(string template)
        => AddStep($"the enemy '{template}'", done => NewObjectPoolMgr.Instance.EnemyPool.Preload("Ship_Enemy/" + template, done));

    // Loads the template once in advance, so that the code for it is already compiled when it is loaded again for its enemy during the battle.
    private void AddTemplateWarmUpStep(string template)
        => AddStep($"a look at the template '{template}'", done => GameContent.LoadTemplate("Prefabs/" + template, loaded =>
        {
            loaded.Release();
            done();
        }));

    // Each step runs in a frame of its own.
    private IEnumerator BeginBattle(SceneObject? background)
    {
        if (background?.Clone() is { } shown)
            shown.Transform.LocalScale = new Vector3(BackgroundScale);
        yield return null;
        ReleaseUnusedMemory();
        yield return null;
        LoadingControl.Instance.CloseLoading();
        MsgDispatcher.SendMessage(ModelName, 1);
        BattleMusic.I.PlayOpening();
    }
}
