using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Loads the home scene.</summary>
public sealed class Loader_Home : LoaderBase
{
    private const string SceneName = "Home";
    private const string SkyMaterialName = "PolygonScifiSpace_Skybox_01";
    private const string OutlineShaderPath = "shader/effect/myoutline.shader";

    // The atlases that the home screen itself shows. Larger atlases are loaded together with the windows that need them.
    private static readonly string[] AtlasNames =
    [
        "Element", "Element_Large1", "Element_Preload", "Btn_Pub", "Icon_pub",
        "Icon_Ship", "Icon_ItemRare", "Store_Square", "Common1",
    ];

    public Loader_Home()
    {
        DrawingOptions.SortAxis = null;
        StartLoading();
    }

    protected override void AddSteps()
    {
        ReleaseSceneResources();
        // Only this loader releases atlases. During a battle, those of the home screen stay in memory, so that the player is back home quickly.
        AddStep("the battle's atlases", static () => FerroxEntry.GetModule<AssetbundleModule>().ClearCaches());
        foreach (var atlas in AtlasNames)
            AddAtlasStep(atlas);
        AddPreloadAssetSteps();
        AddStep($"the scene '{SceneName}'", OpenScene);
        AddTemplateSteps(SelectPlanetUI.PlanetFolder, ChapterDictionary.GetParamList().Select(static chapter => chapter.plant));
        AddStep("its sky", static done => ResLoadHelper.LoadMaterial("SkyBoxMaterials/" + SkyMaterialName, sky => SetSky(sky, done), []));
        AddStep("the outline of ships", static done => ResLoadHelper.LoadAsset(OutlineShaderPath, _ => done(), []));
        AddWindowTemplateStep<UserStateUI>();
        AddWindowTemplateStep<HomeMenuUI>();
    }

    protected override void Finish()
    {
        ConnectGate();
        StageSingleControl.Instance.ReInitAll();
        // Removes the battle's textures from the graphics memory. The textures of the home screen stay there, even during a battle.
        Texture.ReleaseIdleTextures();
        ReleaseUnusedMemory();
        MsgDispatcher.SendMessage(MyGlobalEventType.EnterHome);
    }

    private void AddWindowTemplateStep<T>() where T : BaseUI, new()
        => AddStep($"the template of '{typeof(T).Name}'", static done => GameContent.LoadTemplate("UI/" + new T().UIPath, _ => done()));

    private static void OpenScene(Action done)
        => ResLoadHelper.LoadScene(SceneName, _ =>
        {
            if (Runtime.Current.Scenes.ActiveScene.Name == SceneName)
                done();
            else
                RequiredContent.ExitBecauseMissing($"its scene '{SceneName}'");
        });

    private static void SetSky(ResourcesInfo? loaded, Action done)
    {
        DrawingOptions.SkyMaterial = loaded?.LoadAsset<Material>(SkyMaterialName);
        done();
    }

    private static void ConnectGate()
    {
        if (LoginControl.I.SwitchSuccessState != SwitchState.Success || !RiRodiDoruRadudu.Instance.usingSever || GateControl.I.IsConnectOver)
            return;
        var servers = ServerControl.GetIPConfig();
        GateControl.I.StartLoginGate(servers.GetGate_Address(), servers.GetGate_Port(), typeof(NetAction), typeof(ProtocolType));
    }
}
