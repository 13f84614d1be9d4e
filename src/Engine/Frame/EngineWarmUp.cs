using System.Text;

namespace Pavik.Engine;

/// <summary>Plays a small scene that nobody sees, so that the game's own first frames find their code compiled and the fonts open.</summary>
public static class EngineWarmUp
{
    // With so many objects, the engine's methods are called often enough for .NET to compile them with all optimisations, and the engine's tables grow.
    private const int SceneCopyCount = 50;
    private const int FrameCount = 3;

    // The title has a Chinese character, so that the font for it is already open when a leaderboard shows such a name in the middle of a game.
    private const string SceneXml = """
        <Scene>
          <Object Name='Camera'> <Camera/> </Object>
          <Object Name='Battle'>
            <SpriteRenderer Sprite='Any'/> <CircleCollider IsTrigger='true'/>
            <ParticleSystem> <Settings StartsFull='true' SizeOverLife='0 1 0' ColorOverLife='white #FFFFFF00'/> </ParticleSystem>
            <ClipPlayer>
              <Clips Wrap='Loop'>
                <Tracks Property='Position.Y' Keys='0 1 smooth'/> <Tracks Component='SpriteRenderer' Property='Color.A' Keys='0 1'/>
                <Tracks Component='SpriteRenderer' Property='Size.X' Keys='0 1'/> <Tracks Component='CircleCollider' Property='Radius' Keys='0 1'/>
              </Clips>
            </ClipPlayer>
            <Object Name='Target'> <CircleCollider/> </Object>
          </Object>
          <Object Name='Canvas' Rect='center'>
            <Canvas/>
            <Object Name='Window' Rect='stretch margins=20' Outlet='Window'>
              <Image Sprite='Any' Kind='Sliced'/> <CanvasGroup/> <Mask/> <ScrollView Content='List'/>
              <Object Name='List' Rect='stretch-top'>
                <VerticalLayoutGroup ControlsWidth='true' ControlsHeight='true'/> <ContentSizeFitter HeightMode='Preferred'/>
                <Object Name='Row' Rect='center'>
                  <HorizontalLayoutGroup ControlsWidth='true'/>
                  <Object Name='Title' Rect='center'> <Text Content='Title 1 名' Style='Bold'/> <Outline/> </Object>
                  <Object Name='Button' Rect='center'> <Image Sprite='Any'/> <Button/> </Object>
                </Object>
              </Object>
            </Object>
          </Object>
          <Object Name='EventSystem'> <EventSystem/> </Object>
        </Scene>
        """;

    /// <summary>To be called before the real run begins; any thread can do this while the program opens its window.</summary>
    public static void Run()
    {
        using var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 0 });
        var sprite = new Sprite("", new Texture("", 4, 4), new Rect(0, 0, 4, 4), border: Vector4.One);
        var bytes = new AssetByteReader(Encoding.UTF8.GetBytes(SceneXml));
        var data = new AssetLoadContext(nameof(EngineWarmUp), nameof(EngineWarmUp), bytes, _ => sprite, static problem => Log.Error($"{problem}."));
        ((SceneTemplate)XmlAssetReader.PrepareScene(data).Create()!).Open(additive: false);
        for (var i = 0; i < SceneCopyCount; i++)
            runtime.Scenes.FindActiveObject("Canvas")!.Clone();
        for (var i = 0; i < FrameCount; i++)
            runtime.RunFrame([]);
    }
}
