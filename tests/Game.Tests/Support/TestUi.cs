/*
 * Builds a tagged canvas with an event system and a camera, then initializes the UI module and
 * runs ten frames before handing it over.
 */
namespace Pavik.Game.Tests;

/// <summary>Creates the game's interface with its layers, without starting the game.</summary>
internal static class TestUi
{
    public static UIModule Start(GameRun run)
    {
        AddCanvas();
        var module = FerroxEntry.GetModule<UIModule>();
        module.Init([]);
        // Without a started game, this handle updates the resources module in every frame.
        UpdateManager.AddHandle(static () => FerroxEntry.GetModule<ResourcesModule>().Update(0, 0));
        run.RunFrames(10);
        return module;
    }

    public static void AddCanvas()
    {
        var canvas = new SceneObject("canvas", hasRect: true) { Tag = "FXUICanvas" };
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<EventSystem>();
        new SceneObject("UICamera", canvas.Transform).AddComponent<Camera>();
    }
}
