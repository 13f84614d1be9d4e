/*
 * Replaces the old scene with the home scene over many frames. The constructor starts Load as a
 * routine, which announces its number of steps, releases what the old scene held, then brings in
 * the atlases, the preload templates, the scene with its sky and the outline shader. Finish resets
 * the stage services first and then sends EnterHome, on which GuideControl, for one, begins a new
 * visit.
 */
using System.Collections;

namespace Proj_pavik;

/// <summary>Loads the home scene.</summary>
public sealed class Loader_Home : LoaderBase
{
    private const string SceneName = "Home";
    private const string SkyName = "PolygonScifiSpace_Skybox_01";
    private const string OutlinePath = "shader/effect/myoutline.shader";
    /// <summary>
    /// The sky and the outline shader, which report once each.
    /// </summary>
    private const int SceneSteps = 2;

    private static readonly string[] Atlases =
    [
        "Element_Shebei", "Element", "Element_Large1", "Element_Preload", "Btn_Pub", "Icon_pub",
        "Icon_Ship", "Icon_ItemRare", "Icon_ShipRare", "Store_Square", "Element_Medal", "Common1",
    ];

    public Loader_Home() => Begin(Load());

    protected override void Finish()
    {
        StageSingleControl.Instance.ReInitAll();
        MsgDispatcher.SendMessage(MyGlobalEventType.EnterHome);
    }

    private static void ConnectGate()
    {
        // Without a successful login switch, or with a gate connection already up, home loads and
        // no connection is started.
        if (LoginControl.I.SwitchSuccessState != SwitchState.Success || !RiRodiDoruRadudu.Instance.usingSever || GateControl.I.IsConnectOver)
            return;
        var servers = ServerControl.GetIPConfig();
        GateControl.I.StartLoginGate(servers.GetGate_Address(), servers.GetGate_Port(), typeof(NetAction), typeof(ProtocolType));
    }

    private IEnumerator Load()
    {
        // Undoes the sort axis that a battle sets.
        DrawingOptions.SortAxis = null;
        Expect(ReleaseSteps + Atlases.Length + PreloadAssetsDictionary.GetParamList().Count + SceneSteps);
        yield return ReleaseSceneResources();
        yield return WaitFrames(6);
        foreach (var atlas in Atlases)
        {
            LoadAtlas(atlas);
            yield return Wait.EndOfFrame;
        }

        FreeMemory();
        yield return WaitFrames(6);
        LoadPreloadAssets();
        yield return WaitFrames(7);
        ResLoadHelper.LoadScene(SceneName, _ => ResLoadHelper.LoadMaterial("SkyBoxMaterials/" + SkyName, ShowSky, []));
        ResLoadHelper.LoadAsset(OutlinePath, _ => Report(), []);
        yield return Wait.EndOfFrame;
        ConnectGate();
    }

    /// <summary>
    /// A failed load leaves the sky empty but still reports, so the count of steps is reached
    /// either way.
    /// </summary>
    private void ShowSky(ResourcesInfo? loaded)
    {
        DrawingOptions.Sky = loaded?.LoadAsset<Material>(SkyName);
        Report();
    }
}
